// What the game, its windows and the server's messages want of the flow between scenes (boot/SceneProcess.h), which
// knows them all.
#pragma once

// The names of the scenes, for driver scripts, too.
struct SceneName {
    static constexpr const char* Update = "Harvolen_Update"; // the start, until the content is there
    static constexpr const char* Login = "Harvolen_Login";   // the sign-in; its objects stay for the game
    static constexpr const char* Unload = "Harvolen_Unload"; // empty, between two others
    static constexpr const char* Map = "Map_Scene_Game";     // each map anew
};

// (boot/SceneProcess_Scenes.cpp)
struct SceneOrders {
    static void LeaveToLogin(); // ends the connection, darkens the screen, then GoToLogin
    static void GoToLogin();
    static void GoToMap(int map, bool isCastle);
    // The server orders the map that is being loaded, as after a reconnection: the load tells when it is ready. False
    // when none is being loaded.
    static bool TakesMapOrder();
    static bool IsLoading();
};
