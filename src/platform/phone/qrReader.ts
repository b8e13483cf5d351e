// On phones the camera view reads QR codes itself.
export {};
