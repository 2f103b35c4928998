// The drawing order of the canvases, from back to front.
#pragma once

namespace CanvasOrder {
enum : int {
    UpdateScene = 100,
    Windows = 200,
    Blurred = 500,
    OverWindows = 600,
    LoadingScreen = 900,
    GameRating = 940,
    LostConnection = 950,
    ForDevelopers = 980,
    QuitQuestion = 990
};
}
