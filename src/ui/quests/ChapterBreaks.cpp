/*
 * Tells a player who lacks levels for the next quest where to gain them, and takes him there. The
 * texts and the trip share one choice of dungeon, made anew from the character's present level on
 * each call, so both name the same place as long as the level stays the same. The texts come out
 * empty unless a level is missing and a dungeon is found; the trip needs only the dungeon.
 */
#include "ui/quests/ChapterBreaks.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/Road.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

// The first unmet level condition in the list's order counts, even if a later one asks for more.
// Without a character the result is 0 too, so 0 alone doesn't prove that the level is reached.
int LevelLackedFor(const _TextData_QuestInfo_New& quest) {
    for (const QuestOffer& offer : quest.List_QuestOffer)
        if (offer.iQuest_Offer_Type == ToInt(QuestOfferConditionType::LimitLevel) && OwnCharacter() &&
            !UICon_Quest::CheckQuestOffer(offer.iQuest_Offer_Type, offer.iQuest_Offer_Value, quest.iQuest_Index))
            return offer.iQuest_Offer_Value;
    return 0;
}
// Null without a character, without a goal for his level, or when that goal's dungeon has no first
// floor, so callers must check it.
static const _TextData_SpecialDungeonInfo* FittingGround() {
    const Ref<PC> own = OwnCharacter();
    const auto* goal = own ? TextDataHolder::GetTextData_LevelPopUp().GoalAt(own->level) : nullptr;
    return goal ? TextDataHolder::GetTextData_SpecialDungeonInfo().FirstFloorOf(goal->iDungeon) : nullptr;
}

std::string FirstWordsOf(const _TextData_QuestInfo_New& quest) {
    const auto* talk = TextDataHolder::GetTextData_NPCTalkInfo().Find(quest.FirstWords());
    if (!talk) return {};
    std::string words = ReplaceAll(talk->strNPCTalk_Talk, "|", " ");
    for (const char* mark : {"#", "^"}) words = ReplaceAll(words, mark, "");
    size_t end = words.size();
    // The earliest stop of any kind wins. The Latin ones need a space behind them, so "3.5"
    // doesn't end the sentence. "Wait! Who?" has "! " at 4, which gives an end of 6; the space is
    // then dropped and "Wait!" remains. Without a stop the whole text stays.
    for (const std::string_view stop : {". ", "! ", "? ", "。", "！", "？"})
        if (const size_t at = words.find(stop); at != std::string::npos) end = std::min(end, at + stop.size());
    words.resize(end);
    if (words.ends_with(' ')) words.pop_back();
    return words;
}
std::string GroundForLevels(int quest) {
    const auto* next = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    const _TextData_SpecialDungeonInfo* ground = FittingGround();
    if (!next || LevelLackedFor(*next) == 0 || !ground) return {};
    return GameMain::GetTranslationFile("UI.TODAY.LEVELS_AT", "<PLACE>", ground->strDungeon_MapName);
}
List<std::string> WhereLevelsAreEarned(int quest) {
    const std::string ground = GroundForLevels(quest);
    if (ground.empty()) return {};
    // No check for null is needed here: a line with the dungeon exists only if the quest was
    // found, a character is there and a level is missing.
    const auto* next = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    List<std::string> lines;
    std::string story =
        GameMain::GetTranslationFile("UI.TODAY.STORY_AT", "<LEVEL>", NeededLevelText(LevelLackedFor(*next)));
    if (const std::string words = FirstWordsOf(*next); !words.empty()) {
        lines.Add("\"" + words + "\"");
        story += " " + next->strQuest_Explain;
    }
    lines.Add(story);
    if (const List<RoadMark> road = RoadFrom(OwnCharacter()->level); !road.Empty()) lines.Add(road[0].Line());
    lines.Add(ground);
    return lines;
}
void GoWhereLevelsAreEarned() {
    const _TextData_SpecialDungeonInfo* ground = FittingGround();
    if (!ground) return;
    // On the dungeon's map already, only automatic play is left to switch on, and it isn't pressed
    // when it runs.
    if (ground->iDungeon_MapID == Game().MyMapIndex) {
        if (!AutoPlay::IsOn()) MainScreen()->ClickAuto(true);
    } else if (!LeavingFor::Asks(GoWhereLevelsAreEarned))
        Control_BookWarp::OpenDungeon(ground->iDungeon_Index);
}
