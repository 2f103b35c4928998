// What the game, its windows and the server's messages want of the flow between scenes (boot/SceneProcess.h), which
// knows them all.
#pragma once

struct SceneOrders {
    static void LeaveToLogin(); // ends the connection, darkens the screen, then GoToLogin
    static void GoToLogin();
    static void GoToMap(int map, bool isCastle);
    // The server orders the map that is being loaded, as after a reconnection: the load tells when it is ready. False
    // when none is being loaded.
    static bool TakesMapOrder();
};
