/*
 * Switches the parts of the dungeon window by tab and keeps the end times of the dungeons. Open
 * puts out the menu's dot, takes the top bar and closes the list of drops, while Close gives the
 * bar back. GetDataResult stores new times and then selects the first tab itself.
 */
#include "ui/older/DungeonUIContainer.h"

#include "engine/template/Optional.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(SpecialDungeonContainer, Component, FIELDS(), ACTIONS())
COMPONENT(DropItemContainer, Component, FIELDS(), ACTIONS(Close))
COMPONENT(DungeonUIContainer, Component,
          FIELDS(TitleContainer, Image_TabActive, Button_Tab_EventDungeon, SpecialDungeonContainer, DropItemContainer,
                 DungeonContents, traningCaveCon),
          ACTIONS(Open, ClickTab, Close))
// The newer window has the other dungeons.
OPTIONAL(DungeonUIContainer, Image_TabActive, Button_Tab_EventDungeon, SpecialDungeonContainer, DropItemContainer,
         DungeonContents, ClickTab)

void DungeonUIContainer::Open() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->BadgeManager_) root->BadgeManager_->DungeonUIOpen();
    LendTopBar(TitleContainer);
    ShowPart(Button_Tab_EventDungeon, TextDataHolder::GetTextData_SpecialDungeonInfo().CheckEvent());
    ShowPart(DropItemContainer, false);
    // exchange returns the old flag and clears it, so every Open after the first goes to tab 0.
    if (!std::exchange(bUpdateData, false)) ClickTab(0);
}
void DungeonUIContainer::Close() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}
void DungeonUIContainer::Disabled() {
    ShowPart(traningCaveCon, false);
}

void DungeonUIContainer::ClickTab(int tab) {
    constexpr int Cave = 3;
    for (int i = 0; i < Image_TabActive.Count(); ++i) ShowPart(Image_TabActive[i], i == tab);
    ShowPart(SpecialDungeonContainer, tab >= 0 && tab < Cave);
    // For -1 or 4 the list is hidden by now, but DungeonContents and the cave stay as they were.
    if (tab < 0 || tab > Cave) return;
    ShowPart(DungeonContents, tab != Cave);
    ShowPart(traningCaveCon, tab == Cave);
}
void DungeonUIContainer::GetDataResult(const List<uint32_t>& uEndTimeStamp) {
    auto& ends = SpecialDungeonContainer->dic_SD_RemainT_Sec;
    // Cleared first, or a shorter answer would leave old end times behind.
    ends.Clear();
    for (int i = 0; i < uEndTimeStamp.Count(); ++i) ends.Add(i + 1, uEndTimeStamp[i]);
    ClickTab(0);
}

// Days count from 1, which is Sunday: day 2 takes names[1] and the text key with 164. Numbers
// outside 1 to 7 are skipped, and the slash after the last day stays.
std::string SpecialDungeonContainer::DungeonUseDow(const _TextData_SpecialDungeonInfo& row) {
    static constexpr const char* names[] = {"일/", "월/", "화/", "수/", "목/", "금/", "토/"};
    std::string days;
    for (int day : row.listDungeon_dow)
        if (day >= 1 && day <= 7)
            days += GameMain::GetAutoTranslate(fmt::format("SpecialDungeonContainer.DungeonUseDow.{}.35", 162 + day),
                                               names[day - 1]);
    return days;
}

void DropItemContainer::Close() {
    Object().SetActive(false);
}
