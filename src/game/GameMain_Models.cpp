/*
 * Gives the FindPcIndex overloads and the character-changing methods of GameMain a fallback body,
 * which hands its own name to NotBuilt and yields an empty result. The definitions are weak: at
 * link time an ordinary definition of the same signature takes their place.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

// The empty result is 0 and not -1, so a test for a negative index doesn't catch it.
[[gnu::weak]] int GameMain::FindPcIndex(PCSex, int, int, int) {
    NotBuilt("GameMain::FindPcIndex");
    return {};
}

[[gnu::weak]] int GameMain::FindPcIndex(PCSex, int, int, bool, int, bool, bool) {
    NotBuilt("GameMain::FindPcIndex");
    return {};
}

[[gnu::weak]] int GameMain::FindPcIndex(const PC_Info_New&) {
    NotBuilt("GameMain::FindPcIndex");
    return {};
}

[[gnu::weak]] void GameMain::FindPcIndexTest() {
    NotBuilt("GameMain::FindPcIndexTest");
}

[[gnu::weak]] std::string GameMain::GetControllerName(int) {
    NotBuilt("GameMain::GetControllerName");
    return {};
}

[[gnu::weak]] void GameMain::Giin_ChgCharactor_Select(int) {
    NotBuilt("GameMain::Giin_ChgCharactor_Select");
}

[[gnu::weak]] void GameMain::_3st_Low_ChgCharactor_Select(int) {
    NotBuilt("GameMain::_3st_Low_ChgCharactor_Select");
}

[[gnu::weak]] void GameMain::SelectPartisan_Quest(int) {
    NotBuilt("GameMain::SelectPartisan_Quest");
}

[[gnu::weak]] void GameMain::SetPlayerController_Test() {
    NotBuilt("GameMain::SetPlayerController_Test");
}

[[gnu::weak]] void GameMain::ChangeChar_Test() {
    NotBuilt("GameMain::ChangeChar_Test");
}

[[gnu::weak]] Routine GameMain::IE_ChangeChar_Test() {
    NotBuilt("GameMain::IE_ChangeChar_Test");
    // The co_return makes this body a coroutine; without it the function would have to return a
    // Routine made elsewhere.
    co_return;
}
