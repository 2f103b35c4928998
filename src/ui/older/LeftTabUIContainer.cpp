/*
 * Switches the left panel between three lists of quests (tabs 0 to 2) and the party (tab 3), and
 * slides it open and shut. Whether InnerContainer is active is the only record of the panel being
 * open: Slide sets it, and the arrow picture and the clicks go by it. A click first passes the
 * checks of story and map, and only then changes anything.
 */
#include "ui/older/LeftTabUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(LeftTabUIContainer, Component,
          FIELDS(Image_Hide, Text_Title, TabCheckmark, InnerContainer, QuestCon, PartyCon, PartyDungeonCon, ani),
          ACTIONS(ClickTab, ClickHide, ClickSet))

namespace {
constexpr int PartyTab = 3, FirstQuest = 21;

// A missing main quest counts as being on the island. Quest 20 is still there, 21 is not.
bool IsOnTheIsland() {
    return !Game().mainQuest || Game().mainQuest->iQuestIndex < FirstQuest;
}
// Quizzes and training caves have panels of their own there.
bool IsTaken(const char* quizKey, const char* caveKey) {
    // A map without info blocks nothing.
    const auto map = Game().mapManage->GetMapInfo(Game().MyMapIndex);
    if (map && map->MapType == enum_MapType::QuizMap)
        OlderToast(quizKey, "퀴즈맵에서는 사용할 수 없는 기능입니다.");
    else if (map && map->MapType == enum_MapType::TrainingCave)
        OlderToast(caveKey, "수련동굴에서는 사용할 수 없는 기능입니다.");
    else
        return false;
    return true;
}
} // namespace

void LeftTabUIContainer::Slide(bool open) {
    if (ani) ani->Play(open ? "LeftMenuSlideOpen" : "LeftMenuSlideClose");
    // Must come before SetHideImage, which picks the arrow by this flag.
    InnerContainer->SetActive(open);
    SetHideImage();
}
void LeftTabUIContainer::SetHideImage() {
    if (Image_Hide)
        Image_Hide->SetSpriteName(InnerContainer->ActiveSelf() ? "Icon_arrow_Main_On" : "Icon_arrow_Main_Off");
}

void LeftTabUIContainer::StartSet() {
    if (!InnerContainer->ActiveSelf()) Slide(true);
    ClickTab(0);
}

void LeftTabUIContainer::ClickTab(int iTab) {
    // Tab 0 is exempt, so StartSet gets past this check even at the start of the story.
    if (iTab != 0 && IsOnTheIsland())
        return OlderToast("LeftTabUIContainer.ClickTab.64.73", "땅끝마을부터 이용 가능합니다.");
    if (IsTaken("LeftTabUIContainer.ClickTab.72.81", "LeftTabUIContainer.ClickTab.77.81")) return;
    // Lights the mark of iTab and clears the others; a number outside the list clears them all.
    for (int i = 0; i < TabCheckmark.Count(); ++i) TabCheckmark[i]->SetActive(i == iTab);
    if (!InnerContainer->ActiveSelf()) Slide(true);
    // Stands in the order of the tab numbers, as iTab is the index.
    static const std::pair<const char*, const char*> titles[] = {
        {"LeftTabUIContainer.ClickTab.112.59", "메인/특수 퀘스트"},
        {"LeftTabUIContainer.ClickTab.113.55", "지역 퀘스트"},
        {"LeftTabUIContainer.ClickTab.114.57", "문파 의뢰"},
        {"LeftTabUIContainer.ClickTab.98.31", "무리"}};
    // Keeps the index within the four titles. Another number leaves the old title standing.
    if (iTab >= 0 && iTab <= PartyTab)
        Text_Title->SetText(GameMain::GetAutoTranslate(titles[iTab].first, titles[iTab].second));
    ShowPart(QuestCon, iTab != PartyTab);
    ShowPart(PartyCon, iTab == PartyTab);
    ShowPart(PartyDungeonCon, false);
}

void LeftTabUIContainer::ClickHide() {
    // On the island this refuses closing as well as opening; SetHide closes without asking.
    if (IsOnTheIsland()) return OlderToast("LeftTabUIContainer.ClickHide.123.73", "땅끝마을부터 이용 가능합니다.");
    if (InnerContainer->ActiveSelf()) return Slide(false);
    // The map matters only for opening, so an open panel can still be closed on a quiz map.
    if (!IsTaken("LeftTabUIContainer.ClickHide.138.85", "LeftTabUIContainer.ClickHide.142.85")) Slide(true);
}
void LeftTabUIContainer::SetHide() {
    if (InnerContainer->ActiveSelf()) Slide(false);
}

void LeftTabUIContainer::ClickSet() {
    const auto& party = UIManager::instance->BaseScreenUI_->PartyTabUIContainer_;
    // Hidden quests in an open panel mean that the party is showing, the one case with options.
    if (InnerContainer->ActiveSelf() && !IsShown(QuestCon) && party) party->ClickOption();
}
