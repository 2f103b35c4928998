#include "ui/quests/Welcome.h"

#include "engine/TextTools.h"
#include "game/records/Quests.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/ChapterBreaks.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/WhatWaits.h"

namespace {
struct LastVisit {
    uint32_t EndedAt = 0; // server time; 0: the player isn't welcomed
};

std::string RaidOfToday() {
    const auto* boss = TextDataHolder::GetTextData_BossRaidInfo().FirstFloorOf(OwnState<RaidRules>().Today);
    return boss ? boss->strBoss_Name : "";
}
// The text with the name put in place of the mark; empty when there is no name.
std::string LineOf(const char* key, const char* mark, const std::string& name) {
    return name.empty() ? "" : GameMain::GetTranslationFile(key, mark, name);
}
} // namespace

static List<std::string> NewsOfToday() {
    List<std::string> news;
    for (const std::string& line :
         {LineOf("UI.WELCOME.GUEST", "<NAME>", GuestOfDay(0)), LineOf("UI.WELCOME.RAID", "<NAME>", RaidOfToday())})
        if (!line.empty()) news.Add(line);
    return news;
}

static bool HasBeenAwayLong() {
    constexpr uint32_t Long = 8 * 3600; // seconds
    const uint32_t endedAt = OwnState<LastVisit>().EndedAt;
    return endedAt != 0 && Game().GetTImestampNowRealTime() >= endedAt + Long;
}

void NoteLastVisit(uint32_t endedAt) {
    OwnState<LastVisit>().EndedAt = endedAt;
}

void WelcomeBack() {
    const bool isDue = HasBeenAwayLong();
    OwnState<LastVisit>().EndedAt = 0; // so that he is welcomed only once
    const auto* quest =
        Game().mainQuest ? TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex) : nullptr;
    const bool hasOtherQuestion = UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Type1);
    if (!isDue || !quest || !MainScreen() || hasOtherQuestion) return;
    // Offers to go on with the story, or to go where the player can gain the levels that it needs.
    const std::string ground = GroundForLevels(quest->iQuest_Index);
    List<std::string> next{LineOf("UI.WELCOME.STORY", "<QUEST>", quest->GetName())};
    if (!ground.empty()) next.Add(ground);
    const auto answer = [hasGround = !ground.empty()](bool confirm) {
        if (!confirm) return;
        if (hasGround)
            GoWhereLevelsAreEarned();
        else if (MainScreen() && MainScreen()->questTapCon)
            MainScreen()->questTapCon->ClickMainQuest();
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer,
                                          {.Content = Join(NewsOfToday(), "|"),
                                           .Notes = Join(next, "|"),
                                           .Title = Words("UI.WELCOME.TITLE"),
                                           .Yes = Words("UI.WELCOME.GO"),
                                           .No = Words("UI.WELCOME.LATER")});
}

// Waits some seconds, until the server has told what takes place today.
static const int welcomes = GameMain::MapEntered.Add([](bool) {
    constexpr float Soon = 4; // seconds
    if (OwnState<LastVisit>().EndedAt != 0) Game().After("WelcomeBack", Soon, WelcomeBack);
});
