/*
 * Gives the rules of automatic play weak definitions, which report their name to NotBuilt and
 * answer 0 or false. An ordinary definition of the same function, linked into the program, takes
 * precedence without a clash. The linker doesn't search a static library to replace a weak
 * definition, so an ordinary one has to be linked in for another reason or directly.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] int GameMain::AutoMoveControl() {
    NotBuilt("GameMain::AutoMoveControl");
    return {};
}

// The argument is left as it was, so a caller that reads it afterwards has to set it beforehand.
// This overload reports the same name as the one without arguments.
[[gnu::weak]] bool GameMain::AutoMoveControl(int&) {
    NotBuilt("GameMain::AutoMoveControl");
    return {};
}

[[gnu::weak]] bool GameMain::AutoMoveDistanceControl(const Int3&, CharacterType, int) {
    NotBuilt("GameMain::AutoMoveDistanceControl");
    return {};
}

[[gnu::weak]] bool GameMain::AutoGetItemDistanceControl(const Int3&, CharacterType, int) {
    NotBuilt("GameMain::AutoGetItemDistanceControl");
    return {};
}

// As with AutoMoveControl(int&), nothing is written to the argument, and the answer is false.
[[gnu::weak]] bool GameMain::CheckAutoGetItem_RangeLimitValue(int&) {
    NotBuilt("GameMain::CheckAutoGetItem_RangeLimitValue");
    return {};
}

[[gnu::weak]] bool GameMain::ItemRange_GetCheck(const Ref<Clickable>&) {
    NotBuilt("GameMain::ItemRange_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemGetRankCheck(int, int) {
    NotBuilt("GameMain::ItemGetRankCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemConsum_GetCheck(const _TextData_ItemInfo_New*) {
    NotBuilt("GameMain::ItemConsum_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemETC_GetCheck(const _TextData_ItemInfo_New*) {
    NotBuilt("GameMain::ItemETC_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemHeal_GetCheck(const _TextData_ItemInfo_New*) {
    NotBuilt("GameMain::ItemHeal_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemCraftingMaterial_GetCherck(const _TextData_ItemInfo_New*) {
    NotBuilt("GameMain::ItemCraftingMaterial_GetCherck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemEnchant_GetCheck(const _TextData_ItemInfo_New*) {
    NotBuilt("GameMain::ItemEnchant_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::ItemFirst_GetCheck() {
    NotBuilt("GameMain::ItemFirst_GetCheck");
    return {};
}

[[gnu::weak]] bool GameMain::CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>&,
                                                      const _TextData_ItemInfo_New*,
                                                      const std::shared_ptr<ItemLiveData_New>&) {
    NotBuilt("GameMain::CheckCanAutoDecompTarget");
    return {};
}

// With no result to return, the report to NotBuilt is all that a caller gets from this one and the
// next.
[[gnu::weak]] void GameMain::InvokeClickAttackButton() {
    NotBuilt("GameMain::InvokeClickAttackButton");
}

[[gnu::weak]] void GameMain::ClickAttackButton() {
    NotBuilt("GameMain::ClickAttackButton");
}
