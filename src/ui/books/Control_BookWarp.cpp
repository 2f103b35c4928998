/*
 * Sends the player towards the home of a monster picked in the monster book. The monster's row
 * leads either to the window of dungeons or to a place in the table of warps. A place that passes
 * the checks in Begin is kept in textData_WarpInfo, from which ClickWarp takes the question and
 * ConfirmRecive the warp itself.
 */
#include "ui/books/Control_BookWarp.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/WarpQuestion.h"

COMPONENT(Control_BookWarp, Component, FIELDS(), ACTIONS(ClickWarp))

void Control_BookWarp::WarpSetting(int monsterIndex) {
    const auto* monster = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo.Get(monsterIndex);
    if (!monster) return;
    if (LivesInDungeon(*monster))
        OpenDungeon(monster->iDungeonIdx);
    else
        Begin(monster->iWarp);
}
void Control_BookWarp::WarpSetting(const _TextData_SeasonMonsterDogam& row) {
    Begin(row.iWarp);
}
void Control_BookWarp::Begin(int iNpcQuickIndex) {
    const _TextData_WarpInfo* place = TextDataHolder::GetTextData_WarpInfo().Find(iNpcQuickIndex);
    if (!place) return ToastWords("SYSTEM.ERROR.Wait.2");
    if (!Game().MayWarp(place->iWarp_Index)) return;
    textData_WarpInfo = place;
    ClickWarp();
}

void Control_BookWarp::ClickWarp() {
    if (!textData_WarpInfo) return;
    UIManager::instance->ConfirmWin_Cost(
        WarpQuestion::PriceInCoins(*textData_WarpInfo), {this, &Control_BookWarp::ConfirmRecive},
        GameMain::GetTranslationFile("SYSTEM.WARP.MSG", "<MAP_NAME>", textData_WarpInfo->GetName()));
}
void Control_BookWarp::ConfirmRecive(bool confirmed) {
    if (!confirmed) return;
    Game().StopAutoQuest(); // it would lead him elsewhere
    WarpQuestion::LeadFor(textData_WarpInfo->GetCost(), textData_WarpInfo->iWarp_Index);
}

// --- Dungeons

bool Control_BookWarp::LivesInDungeon(const _TextData_MonsterDogamInfo& monster) {
    // A monster of the dungeon tab counts even if it has a warp; on other tabs the dungeon counts
    // only without one. With iWarp 0 and iDungeonIdx 12 the result is true, with iWarp 7 and
    // iDungeonIdx 12 it is false.
    return monster.iMainTab == ToInt(AreaType::Dungeon) || (monster.iWarp == 0 && monster.iDungeonIdx != 0);
}
void Control_BookWarp::OpenDungeon(int dungeon) {
    const auto* floors =
        TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Find(dungeon);
    const auto* first = floors ? floors->Get(1) : nullptr;
    if (!first) return;
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [dungeon, first](enum_UICon kind) {
        const auto window = UIManager::instance->Find<UICon_Dungeon>(kind);
        if (!window) return;
        window->OpenedFromDogamIdx = dungeon;
        window->ClickMainTab(first->iDungeon_UIType);
        // The main tab is chosen before the list of sub tabs is read. Place 0, or a type that
        // isn't in the list, causes no click.
        if (const int tab = window->_List_SubTabType.IndexOf(first->iDungeon_Type); tab > 0) window->ClickSubTab(tab);
    });
}
