// How the game, its windows and the messages of the server ask for another scene. The scenes themselves are known only
// to boot/SceneProcess.h.
#pragma once

// The names of the scenes; scripts of the test driver use them, too.
struct SceneName {
    static constexpr const char* Update = "Harvolen_Update"; // the first scene: updates the content
    // The sign-in; also makes the objects that the game keeps in all its maps.
    static constexpr const char* Login = "Harvolen_Login";
    static constexpr const char* Unload = "Harvolen_Unload"; // an empty scene between two others
    static constexpr const char* Map = "Map_Scene_Game";     // the field; made anew for each map
};

// (boot/SceneProcess_Scenes.cpp)
struct SceneOrders {
    static void LeaveToLogin(); // closes the connection, darkens the screen, then calls GoToLogin
    static void GoToLogin();
    static void GoToMap(int map, bool isCastle);
    static bool IsLoading();
    static bool IsLoadingMap(); // until the character stands there
    // Tells the server again that the character's map is there, as after a reconnection. Does nothing while the map
    // still loads, since the server then hears it at the end.
    static void TellMapReadyAgain();
};
