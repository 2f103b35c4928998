// Announcements of the older windows: what a new level opens, and when an NPC comes.
#include "ui/older/PlayUIManager.h"

#include "engine/Device.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/growth/SpiritSets.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/ConfirmManager_Review.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What opens with a level, in the order of the levels, with the keys of three texts: one when the player comes into the
// world, one when he reaches the level before it in this list, and one when he reaches this level.
struct Opening {
    LevelLimitUI Older;
    const char *StartKey, *NextKey, *ReachedKey;
    std::optional<enum_UICon> Newer{}; // the newer window for the same, whose level counts, too

    // Each LevelLimitUI value is itself a level. Where a newer window exists, the higher level
    // decides: with 20 for the older and 25 for the newer, the opening counts as reached at 25.
    int Level() const {
        const auto& levels = TextDataHolder::GetTextData_LevelLimitInfo().Dic_Resources;
        return std::max(ToInt(Older), Newer ? levels.Get(ToInt(*Newer)) : 0);
    }
};
// Must stay sorted by Level(): LevelScheduleProcess_Start takes the first entry not yet reached,
// and LevelScheduleProcess_Attain compares neighbours. The first entry has no NextKey because
// nothing stands before it, and the loop that reads this key begins at index 1.
constexpr Opening openings[] = {
    {LevelLimitUI::CashShopUI, "PlayUIManager.LevelScheduleProcess_Start.1055.69", "",
     "PlayUIManager.LevelUpProcess.1190.45"},
    {LevelLimitUI::DogamUI, "PlayUIManager.LevelScheduleProcess_Start.1059.67",
     "PlayUIManager.LevelScheduleProcess_Attain.1122.67", "PlayUIManager.LevelUpProcess.1193.45"},
    {LevelLimitUI::ExchangeUI, "PlayUIManager.LevelScheduleProcess_Start.1063.70",
     "PlayUIManager.LevelScheduleProcess_Attain.1127.70", "PlayUIManager.LevelUpProcess.1196.45",
     enum_UICon::UICon_Exchange},
    {LevelLimitUI::MunpaAndDungeonUI, "PlayUIManager.LevelScheduleProcess_Start.1067.77",
     "PlayUIManager.LevelScheduleProcess_Attain.1132.77", "PlayUIManager.LevelUpProcess.1199.45"}};
constexpr int SurveyLevel = ToInt(LevelLimitUI::MunpaAndDungeonUI); // by then the player knows most of the game

int OwnLevel() {
    return OwnCharacter()->level;
}
} // namespace

void PlayUIManager::Notice(const char* titleKey, const std::string& content) {
    // Empty content means there is nothing to tell. LevelScheduleProcess_Start relies on this when
    // the player has already reached every opening.
    if (NoticeAlarmManager_ && !content.empty())
        NoticeAlarmManager_->SetAlarm({.Text = NamedText(Words(titleKey), content), .fWait = 10, .fWaitL = 15});
}

void PlayUIManager::LevelScheduleProcess_Start() {
    std::string content;
    // The test for empty content lets only the first unreached opening through. If the levels were
    // 10, 20, 30 and 40, a player of level 25 would be told about 30 alone.
    for (const Opening& opening : openings)
        if (content.empty() && OwnLevel() < opening.Level())
            content = NeededLevelText(opening.Level()) + Words(opening.StartKey);
    Notice("PlayUIManager.LevelScheduleProcess_Start.1092.72", content);
}

void PlayUIManager::LevelScheduleProcess_Attain() {
    for (int i = 1; i < static_cast<int>(std::size(openings)); ++i) {
        const Opening& next = openings[i];
        // Fires only at the exact level of the previous opening. With neighbours at 20 and 30,
        // level 20 announces 30 while 21 says nothing. If both had the same level, the second
        // condition would suppress the notice, since the next one is then reached as well.
        if (OwnLevel() == openings[i - 1].Level() && OwnLevel() < next.Level())
            Notice("PlayUIManager.LevelScheduleProcess_Attain.1173.76",
                   NeededLevelText(next.Level()) + Words(next.NextKey));
    }
}

void PlayUIManager::SetPush() {
    Notice("PlayUIManager.SetPush.581.74", ReplaceAll(Words("PlayUIManager.SetPush.581.83"), "\n", "|"));
}

void PlayUIManager::SinSuCollection(int cid) {
    if (BadgeManager_) BadgeManager_->GetSinSuCollection(cid);
    if (!TextDataHolder::GetTextData_SinSuCollectionInfo().Rows.Contains(cid)) return;
    // Ids are gathered here and announced together later. Only ids found in the table get in,
    // which is why SinSuCollectionCheck can dereference their rows without a test.
    list_SinSuCollectionConfirm.Add(cid);
    After("SinSuCollectionCheck", 1);
}
void PlayUIManager::SinSuCollectionCheck() {
    // Each added id plans a check of its own, so several can be pending. The first that isn't held
    // back takes the whole list, and the later ones end here.
    if (list_SinSuCollectionConfirm.Empty()) return;
    const bool isCovered = IsShown(RandomResultUIContainer_) || IsShown(ConfirmManager_StatResult_) ||
                           UIManager::instance->IsUIConActive(enum_UICon::UICon_Gacha);
    // The list is left untouched while a result or the Gacha window is shown, so nothing is lost
    // by waiting; the check just plans itself again.
    if (isCovered) return After("SinSuCollectionCheck", 1);
    List<std::string> names;
    // The exchange empties the member before the names are built, so an id is announced once and
    // later additions start a new list.
    for (const int cid : std::exchange(list_SinSuCollectionConfirm, {})) {
        const SpiritSet& set = *TextDataHolder::GetTextData_SinSuCollectionInfo().Rows[cid];
        names.Add(InGradeColor(set.Grade, set.Name));
    }
    Notice("PlayUIManager.SinSuCollectionCheck.1.1", ListText(names));
}

void PlayUIManager::NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS) {
    std::string content;
    // A time still ahead is named in the text; once it is reached, even to the same second, the
    // text without a time is used.
    if (Game().GetTImestampNowRealTime() < scheduleTS)
        content = FormatText(Words("PlayUIManager.NPCScheduleProcess_Start.1104.40"),
                             GameMain::GetDateTime_ByLocal(scheduleTS)) +
                  npcName + Words("PlayUIManager.NPCScheduleProcess_Start.1104.80");
    else
        content = npcName + Words("PlayUIManager.NPCScheduleProcess_Start.1099.36");
    Notice("PlayUIManager.NPCScheduleProcess_Start.1106.72", content);
}

void PlayUIManager::LevelUpProcess(int lv) {
    // Without a main quest, or before the quest from which notices begin, a new level passes
    // silently, and the survey is not offered either.
    if (!Game().mainQuest || Game().mainQuest->iQuestIndex < KnownQuest::FirstWithNotices) return;
    LevelScheduleProcess_Attain();
    // Compares for equality, so a level that lies between two openings brings no toast.
    for (const Opening& opening : openings)
        if (opening.Level() == lv) OlderToast(opening.ReachedKey, true);
    if (lv == SurveyLevel) GoSurvey();
}
// The variable exists only so that its initialiser subscribes at program start. News can arrive
// while there is no PlayUIManager, hence the test of the reference; on the newer screen the older
// notices stay quiet.
static const bool olderNoticesFollow = News::Hears(Refresh::Level, [] {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && Game().isOlderScreen) older->LevelUpProcess(OwnLevel());
});

// --- The survey

// Does nothing if there is no survey.
void PlayUIManager::GoSurvey() {
    if (!ConfirmManager_Review_ || DEFINE_URL::onestore_cs_url.empty()) return;
    UICon::ComeIntoView(ConfirmManager_Review_->Object());
    ConfirmManager_Review_->SetConfirm({this, &PlayUIManager::Survey_ConfirmRecive});
}
void PlayUIManager::Survey_ConfirmRecive(bool bConfirm) {
    if (bConfirm) {
        Device().OpenAddress(DEFINE_URL::onestore_cs_url);
        return;
    }
    // A refusal leads to a second question. Only a yes to that one takes the survey dialog out of
    // view; a no leaves it as it is.
    OlderQuestion(Words("PlayUIManager.Survey_ConfirmRecive.1222.26"),
                  {this, &PlayUIManager::SurveyClose_ConfirmRecive});
}
void PlayUIManager::SurveyClose_ConfirmRecive(bool bConfirm) {
    if (bConfirm) UICon::GoOutOfView(ConfirmManager_Review_->Object());
}
