namespace Cellora.Engine; public static class Clock { }
