/** Texts and pictures from which the songs and playlists of a region are made. */
export interface Region {
  /** URL of the region's only recording, which all its songs use. */
  url: string;
  /**
   * Drawn at random for each song, so a list may repeat a title. The song search tests its keyword
   * against the title drawn.
   */
  songTitles: string[];
  /**
   * An entry can hold two names with a comma between them and still counts as one singer. The
   * first entry is shown as the singer of all the region's playlists.
   */
  singers: string[];
  /**
   * One is drawn per playlist, and the playlist search tests its keyword against it.
   */
  playlistTitles: string[];
  /**
   * Cover pictures, one of which is drawn per playlist.
   */
  images: string[];
}

const SERVICE = 'https://music.example.com';

/**
 * Derives the addresses from the name. For 'han', the recording is songs/han.mp3 and the covers
 * are covers/han-1.jpg to covers/han-7.jpg.
 */
const createRegion = (
  name: string,
  texts: Pick<Region, 'songTitles' | 'singers' | 'playlistTitles'>,
): Region => ({
  url: `${SERVICE}/songs/${name}.mp3`,
  images: [1, 2, 3, 4, 5, 6, 7].map((number) => `${SERVICE}/covers/${name}-${number}.jpg`),
  ...texts,
});

/**
 * The keys are the values that a top 20 request sends as `key`. 'vn' must exist, because it's the
 * fallback and the source for searches and the user's playlists. The lists may differ in length,
 * as 'han' shows with 8 song titles instead of 10, but none may be empty.
 */
export const regions: Record<string, Region> = {
  vn: createRegion('vn', {
    songTitles: [
      'Em Và Cơn Mưa',
      'Chiều Qua Phố',
      'Đợi Em Về',
      'Gió Đưa Hương',
      'Bên Hiên Nhà',
      'Nắng Tháng Ba',
      'Lời Ru Của Biển',
      'Đường Về Quê',
      'Thuyền Giấy',
      'Sao Đêm',
    ],
    singers: [
      'Minh Hà',
      'Quang Duy',
      'Thu Lam',
      'Bảo Khang',
      'Ngọc Yên',
      'Hải Triều',
      'An Nhi',
      'Đức Long, Mai Chi',
      'Nhóm Sóng Xanh',
    ],
    playlistTitles: [
      'Nhạc Sáng Chủ Nhật',
      'Quán Nhỏ Ven Đường',
      'Những Bài Ca Mùa Thu',
      'Acoustic Nhẹ Nhàng',
      'Ngày Mưa Ở Nhà',
      'Nhạc Cho Chuyến Đi Xa',
      'Giai Điệu Quê Hương',
      'Nhạc Làm Việc',
      'Ngủ Ngon',
    ],
  }),
  'us-uk': createRegion('us-uk', {
    songTitles: [
      'Paper Lanterns',
      'Half Past Summer',
      'Lighthouse Road',
      'Slow Train Morning',
      'Borrowed Stars',
      'Kitchen Radio',
      'The Long Way Home',
      'Salt and Honey',
      'Empty Playground',
      'Northern Window',
    ],
    singers: [
      'June Ellery',
      'The Paper Boats',
      'Marlow Finch',
      'Ada Winters',
      'Cold Harbour Lane',
      'Theo Brandt',
      'Sister Meadow',
      'Otis Grey, June Ellery',
      'Velvet Postcards',
    ],
    playlistTitles: [
      'Sunday Morning',
      'Dinner for Two',
      'Songs for the Road',
      'Quiet Guitars',
      'Rain on the Roof',
      'Run Faster',
      'Yesterday, Again',
      'Deep Focus',
      'Good Night',
    ],
  }),
  han: createRegion('han', {
    songTitles: [
      '봄날의 창가',
      '작은 우산',
      '밤의 골목',
      '별을 세는 아이',
      '바람의 편지',
      '늦은 버스',
      '너의 정원',
      '첫눈 아래',
    ],
    singers: [
      '한소리',
      '달빛마을',
      '윤서진',
      '푸른 고래',
      '김하람',
      '도시의 밤',
      '이로운',
      '하늘정원',
      '민들레, 윤서진',
    ],
    playlistTitles: [
      '일요일 아침',
      '저녁 산책',
      '여행 가는 길',
      '잔잔한 기타',
      '비 오는 날',
      '힘이 나는 노래',
      '그 시절 노래',
      '집중할 때',
      '잘 자요',
    ],
  }),
};
