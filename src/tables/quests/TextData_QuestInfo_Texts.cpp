/*
 * Builds the lines that windows show for quests: goals, kinds, conditions and rewards.
 * FindString_Of_Goal makes a Goal from each row entry, with the target for the player's class and
 * the progress from IsQuestNowUsed, and GoalText turns it into a line. Goals that are just a name
 * and a verb are handled by a table, the others by a switch. An empty line stands for a goal that
 * isn't shown, so the lines keep the places of their goals. TextOfCondition is shared by the list
 * of conditions and by the message about a missing one.
 */
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/ClassMask.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The stand-in tables in content/ have none of these.
constexpr int NamelessWorlds[]{1001, 1003}; // maps of which only the inner map is named
constexpr int HidingQuest = 89;             // see HidesEarlierGoals
constexpr int UsualMonster = 1001;          // is named in place of those that no table has

std::string GreyWhen(bool isDone, const std::string& text) {
    return isDone ? "<Color=#888888>" + text + "</Color>" : text;
}
// The current count is capped, so that 7 of 5 monsters are shown as 5 of 5.
std::string Counts(int current, int required) {
    return GoalCountText(std::min(current, required), required);
}

const _TextData_NPCInfo_New* Npc(int index) {
    return TextDataHolder::GetTextData_NPCInfo().Find(index);
}
// May be null for an index without a map, so callers test the result before they use it.
std::shared_ptr<MapInfo> Map(int index) {
    return Game().mapManage->GetMapInfo(index);
}
// Empty if there is no data for this level, even when the skill exists at others.
std::string SkillName(int index, int level) {
    const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index, level);
    return skill ? skill->Skill_Name : "";
}

// What a goal is about: a person, an item or a skill. If the tables don't have it, its number is shown, with another
// text for the verb.
struct Named {
    // Without a value if the tables lack the entry. An empty string is still a known name and
    // doesn't lead to the text for unknown ones.
    std::optional<std::string> Name;
    int Index;

    // The two verbs are text keys and not the words themselves. A known name is followed directly
    // by the verb, so any space between them has to come from the text.
    std::string With(const char* verb, const char* verbOfUnknown) const {
        return Name ? *Name + Words(verb) : Unknown(verbOfUnknown);
    }
    std::string Unknown(const char* verb) const { return fmt::format("Unknown : {}", Index) + Words(verb); }
};

// One goal of a quest, with the target for the player's class.
struct Goal {
    // Both references lead into the quest table, so a Goal must not outlive the row.
    // FindString_Of_Goal makes one for each goal and drops it within the loop.
    const _TextData_QuestInfo_New& Quest;
    const QuestTargetInfo& Info;
    int Place; // the number of the goal, from 0
    // 0 if the row has no target for this class. Some goals give 0 a meaning of its own, as Item
    // and TimeAttackText do.
    int Target;
    TextData_QuestInfo::GoalProgress Progress; // empty if the goal isn't counted

    GoalType Type() const { return static_cast<GoalType>(Info.iQuest_Goal_Type); }
    // A goal that isn't counted never passes as reached, so its text doesn't turn grey.
    bool IsReached() const { return Progress && Progress->first >= Progress->second; }

    // These texts turn grey when the goal is reached, except for CountedInWhite. The last two are empty while nothing
    // is counted.
    std::string Uncounted(const std::string& text) const { return GreyWhen(IsReached(), text); }
    std::string Counted(const std::string& text) const { return GreyWhen(IsReached(), CountedInWhite(text)); }
    std::string CountedInWhite(const std::string& text) const {
        return Progress ? text + Counts(Progress->first, Progress->second) : "";
    }

    Named Person() const {
        const auto* npc = Npc(Target);
        return {npc ? std::optional(npc->GetNPCName()) : std::nullopt, Target};
    }
    Named Item() const {
        if (Target == 0) return {Words("ITEM.EQUIP.POS.4"), Target}; // 0 stands for any weapon
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(Target);
        // The name depends on how the item is bound, and the goal says which binding it asks for.
        return {item ? std::optional(item->NameInText(Info.iQuest_Goal_TargetBoundType)) : std::nullopt, Target};
    }
    Named Skill() const {
        const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
        // Tests the skill as such and not its first level. If only that level is missing, the name
        // is empty and the goal isn't shown as unknown.
        const bool isKnown = skills.m_dicTextData_SKillInfo_New.Contains(Target);
        return {isKnown ? std::optional(SkillName(Target, 1)) : std::nullopt, Target};
    }
};

std::string MoveText(const Goal& goal) {
    const std::shared_ptr<MapInfo> map = Map(goal.Target);
    // For a move the target is the map and the inner target the place on it. Both must exist,
    // otherwise the line shows an error text with the quest's index.
    const int inner = goal.Info.iQuest_InnerGoal_Target;
    if (!map || !map->InnerMapInfo_.Has(inner)) return fmt::format("error/ skillindex : {}", goal.Quest.iQuest_Index);
    const std::string world = std::ranges::count(NamelessWorlds, goal.Target) > 0 ? "" : map->NameInQuests(),
                      place = map->NameInQuests(inner);
    // Only the place is named if the world has no name of its own or the same one, which would
    // otherwise stand there twice.
    if (world.empty() || world == place)
        return GameMain::GetTranslationFile("UI.REQUEST.WORLD.WARP.NONE_WORLD", "<LOCAL_NAME>", place);
    return GameMain::GetTranslationFile("UI.REQUEST.WORLD.WARP", {"<WORLD_NAME>", "<LOCAL_NAME>"}, {world, place});
}

// The inner map of the goal, if the player stands on it.
std::optional<int> InnerMapOfGoal(const Goal& goal, const MapInfo& map) {
    // Unlike in GoalTiles a place of 0/0 is valid here: it lies on the first inner map.
    const _TextData_QuestInfo_New& quest = goal.Quest;
    const std::array places{&quest.iQuest_GoalLocation1, &quest.iQuest_GoalLocation2, &quest.iQuest_GoalLocation3};
    // A row has places for its first three goals only. For a fourth the player never counts as
    // being there.
    if (goal.Place >= static_cast<int>(places.size())) return std::nullopt;
    const List<int>& tile = *places[static_cast<size_t>(goal.Place)];
    // Having entry 1 means that entry 0 is there as well, so both coordinates can be read.
    if (!tile.Has(1)) return std::nullopt;
    // Whatever number the map gives for the tile is forced into 0 to 15 before it is compared with
    // the player's inner map: -1 becomes 0 and 20 becomes 15.
    const int inner = std::clamp(map.NumberAt({tile[0], tile[1]}), 0, 15);
    // Both numbers must match, because inner maps are numbered anew within each map.
    const bool isThere = Game().MyMapIndex == map.Index && Game().MyMapNum == inner;
    return isThere ? std::optional(inner) : std::nullopt;
}
// In one quest the time attack is all that is shown while the player is somewhere else.
bool HidesEarlierGoals(const Goal& goal) {
    if (goal.Type() != GoalType::TimeAttack || goal.Quest.iQuest_Index != HidingQuest) return false;
    const std::shared_ptr<MapInfo> map = Map(goal.Quest.iQuest_GoalLocationMapIDX);
    // If the map is unknown nothing is hidden, as TimeAttackText gives an empty line then and the
    // whole quest would show nothing.
    return map && !InnerMapOfGoal(goal, *map);
}
// For a known monster the text is just its name.
std::string KillText(const Goal& goal) {
    // Only an unknown foe gets a verb, after its number. In both cases the line is empty while the
    // goal isn't counted, because it goes through Counted.
    const Named foe = goal.Person();
    return goal.Counted(foe.Name ? *foe.Name : foe.Unknown("TextData_QuestInfo.FindString_Of_Goal.2769.42"));
}
std::string TimeAttackText(const Goal& goal) {
    const std::shared_ptr<MapInfo> map = Map(goal.Quest.iQuest_GoalLocationMapIDX);
    if (!map) return {};
    const std::optional<int> inner = InnerMapOfGoal(goal, *map);
    // From here on the cases run from far to near. Away from the place only the map is named,
    // without counts and without turning grey.
    if (!inner) return map->NameInQuests() + Words("TextData_QuestInfo.FindString_Of_Goal.3092.75");
    // On the spot but without a certain foe, the inner map is named. This must come before the
    // search for an NPC, since 0 means that there is no target.
    if (goal.Target == 0) return map->NameInQuests(*inner) + Words("TextData_QuestInfo.FindString_Of_Goal.3057.80");
    // A foe from the table reads like the goal of a kill. For any other target the number goes
    // into the line, followed by the name of the usual monster if there is one.
    if (Npc(goal.Target)) return KillText(goal);
    const auto* usual = Npc(UsualMonster);
    return goal.Counted(fmt::format("{}{}{}{}{}", Words("TextData_QuestInfo.FindString_Of_Goal.3076.54"),
                                    Words("TextData_QuestInfo.FindString_Of_Goal.3076.69"), goal.Target,
                                    usual ? usual->GetNPCName() : "",
                                    Words("TextData_QuestInfo.FindString_Of_Goal.3078.54")));
}

// Goals whose text is a name and a verb.
struct NameAndVerb {
    GoalType Type;
    // Pointers to members of Goal: Target picks the table in which the name is looked up, and Show
    // decides on the counts and the grey.
    Named (Goal::*Target)() const;
    const char *Verb, *VerbOfUnknown; // their texts
    std::string (Goal::*Show)(const std::string& text) const;
};
// GoalText searches this table before its switch, so a type listed here never gets to the switch.
// A new goal with a name and a verb needs just a row here, provided that Show fits: with Uncounted
// the line appears even without progress, with the other two it stays empty.
constexpr NameAndVerb NamesAndVerbs[]{
    {GoalType::Talk, &Goal::Person, "TextData_QuestInfo.FindString_Of_Goal.2779.38",
     "TextData_QuestInfo.FindString_Of_Goal.2790.38", &Goal::Uncounted},
    {GoalType::Use, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2800.42",
     "TextData_QuestInfo.FindString_Of_Goal.2811.38", &Goal::Counted},
    {GoalType::Get, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2823.42",
     "TextData_QuestInfo.FindString_Of_Goal.2834.38", &Goal::Counted},
    {GoalType::Wear, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2843.38",
     "TextData_QuestInfo.FindString_Of_Goal.2849.38", &Goal::Uncounted},
    {GoalType::Enchant, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2859.42",
     "TextData_QuestInfo.FindString_Of_Goal.2868.38", &Goal::Counted},
    {GoalType::Buy, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2880.42",
     "TextData_QuestInfo.FindString_Of_Goal.2889.38", &Goal::CountedInWhite},
    {GoalType::Sell, &Goal::Item, "TextData_QuestInfo.FindString_Of_Goal.2901.42",
     "TextData_QuestInfo.FindString_Of_Goal.2910.38", &Goal::Counted},
    {GoalType::Skill, &Goal::Skill, "TextData_QuestInfo.FindString_Of_Goal.3102.181",
     "TextData_QuestInfo.FindString_Of_Goal.3109.124", &Goal::Counted},
};

std::string GoalText(const Goal& goal) {
    for (const NameAndVerb& text : NamesAndVerbs)
        if (text.Type == goal.Type())
            return (goal.*text.Show)((goal.*text.Target)().With(text.Verb, text.VerbOfUnknown));
    // For goals about a skill that name it at its first level. The line stays empty if the goal
    // isn't counted or the skill has no name, so no verb is left standing alone.
    auto ofSkill = [&](const char* verb) {
        const std::string name = goal.Progress ? SkillName(goal.Target, TextData_SKillInfo::FirstLevel) : "";
        return name.empty() ? name : goal.Uncounted(name + Words(verb));
    };
    switch (goal.Type()) {
    case GoalType::Move: return MoveText(goal);
    case GoalType::Kill: return KillText(goal);
    case GoalType::LevelAttainment: {
        if (!goal.Progress) return {};
        // The count in the record isn't used: the character's own level is compared with the
        // required one. At level 32 with 30 required the line is grey and shows 30 of 30. The
        // character is there, since FindString_Of_Goal gives up earlier without one.
        const int level = OwnCharacter()->level, required = goal.Progress->second;
        return GreyWhen(level >= required,
                        Words("TextData_QuestInfo.FindString_Of_Goal.2919.38") + Counts(level, required));
    }
    case GoalType::Clear_Dungeon: {
        // This line never turns grey and shows no counts, whatever the progress.
        const std::shared_ptr<MapInfo> map = Map(goal.Target);
        return map ? map->NameInQuests() + Words("TextData_QuestInfo.FindString_Of_Goal.3036.74")
                   : fmt::format("Unknown : {}{}", goal.Target,
                                 Words("TextData_QuestInfo.FindString_Of_Goal.3031.120"));
    }
    case GoalType::TimeAttack: return TimeAttackText(goal);
    // Unlike the goals about skills and stones around it, this one is shown even if it isn't
    // counted.
    case GoalType::Potion_Auto: return goal.Uncounted(Words("TextData_QuestInfo.FindString_Of_Goal.3183.34"));
    case GoalType::SkillBookUse: return ofSkill("TextData_QuestInfo.FindString_Of_Goal.3178.128");
    case GoalType::SkillSlotDrag: return ofSkill("TextData_QuestInfo.FindString_Of_Goal.3168.128");
    case GoalType::EightStoneEquip:
        return goal.Progress ? goal.Uncounted(Words("TextData_QuestInfo.FindString_Of_Goal.3159.38")) : "";
    case GoalType::LevelAttain: return goal.Counted(Words("TextData_QuestInfo.FindString_Of_Goal.3147.38"));
    case GoalType::Exile: return goal.Counted(Words("TextData_QuestInfo.FindString_Of_Goal.3198.38"));
    default: return {};
    }
}
} // namespace

// --- Goals

List<std::string> TextData_QuestInfo::FindString_Of_Goal(int Index_Quest) const {
    static const auto nothing = List<std::string>::Sized(3); // three empty lines, which aren't shown
    const Row* quest = Find(Index_Quest);
    if (!quest) return nothing;
    if (quest->HasTitle()) return {quest->strQuest_Title};
    const Ref<PC> own = OwnCharacter();
    // -1 stands for a missing character, which the range check below turns away together with
    // numbers above the last class.
    const int job = own ? ToInt(own->_Job) : -1;
    if (job < 0 || job > ClassCount) return nothing;

    // Windows also list quests of an area that come later: he has come nowhere in those.
    const bool comesLater = quest->iQuest_Type == ToInt(QuestType_New::Special) && !HasDone(Index_Quest) &&
                            Game().specialQuest->iQuestIndex != Index_Quest;
    // StandingIn would log an error for a quest that comes later, so it isn't asked. With the
    // empty list each goal counts as not counted.
    const List<GoalProgress> progress = comesLater ? List<GoalProgress>() : IsQuestNowUsed(Index_Quest);
    List<std::string> texts;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        const QuestTargetInfo& info = quest->List_QuestTarget[i];
        // Classes count from 1 and the targets from 0: class 3 reads entry 2.
        const bool hasTarget = info.iQuest_Goal_Target.Has(job - 1); // whether there is one for this class
        const Goal goal{.Quest = *quest,
                        .Info = info,
                        .Place = i,
                        .Target = hasTarget ? info.iQuest_Goal_Target[job - 1] : 0,
                        .Progress = progress.Has(i) ? progress[i] : std::nullopt};
        // This has to run before the goal's own text is added, or that would be cleared too. The
        // texts are emptied and not removed, so that each line keeps the place of its goal.
        if (HidesEarlierGoals(goal))
            for (std::string& text : texts) text.clear(); // empty lines aren't shown
        texts.Add(GoalText(goal));
    }
    return texts;
}

// --- Kinds, conditions and rewards

std::string TextData_QuestInfo::GetQuestTypeName(int eQuestType) {
    return GetQuestTypeName(static_cast<QuestType_New>(eQuestType));
}
std::string TextData_QuestInfo::GetQuestTypeName(QuestType_New eQuestType) {
    switch (eQuestType) {
    case QuestType_New::Main: return Words("UI.QUEST.MAINQUEST");
    case QuestType_New::Sub: return Words("UI.QUEST.SUBQUEST");
    case QuestType_New::Special: return Words("UI.Skill.Tap.Special");
    default: return Words("UI.QUESTINFO.TYPE.MISSION");
    }
}

// Puts the kind of the quest before a text in which its name replaces the placeholder. An unknown
// quest gives an empty string.
std::string TextData_QuestInfo::UsableFrom(int quest) const {
    const Row* row = Find(quest);
    return row ? GetQuestTypeName(row->iQuest_Type) +
                     ReplaceAll(Words("SYSTEM.USE.UI.QUEST.PROCESS.LIMIT"), "<QUSET_NAME>", row->GetName())
               : "";
}

std::string TextData_QuestInfo::GetOfferTypeKey(int i32OfferType) {
    // What is returned is the text found under the key and not the key. It is empty if there is
    // none, by which GetQuestOfferString knows which conditions to leave out.
    const std::string* text = Localization::Find(fmt::format("UI.QUEST.OFFER.TYPE.{}", i32OfferType));
    return text ? *text : "";
}
// Gives the value as words together with the placeholder it belongs to. WhatIsMissing needs both,
// GetOfferTypeValue only the value. If the item or quest isn't in its table, the value is empty
// but the placeholder is still set.
TextData_QuestInfo::ConditionText TextData_QuestInfo::TextOfCondition(int type, int value) const {
    const auto nameOfItem = [&] {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(value);
        return item ? item->NameInText(QuestOffer::bQuest_Offer_BoundType) : "";
    };
    switch (static_cast<QuestOfferConditionType>(type)) { // without a default, so that a new type isn't forgotten
    case QuestOfferConditionType::None: break;
    case QuestOfferConditionType::PrecedingQuest: {
        const Row* quest = Find(value);
        return {quest ? quest->GetName() : "", "<QUEST_NAME>"};
    }
    case QuestOfferConditionType::ContainItem: return {nameOfItem(), "<ITEM>"};
    case QuestOfferConditionType::UseItem: return {nameOfItem(), "<ITEMNAME>"};
    case QuestOfferConditionType::LimitLevel: return {NeededLevelText(value), "<LEVEL>"};
    case QuestOfferConditionType::PCGrade: return {GameNames::GetGrade(static_cast<PCGrade_2914K>(value)), "<PCGRADE>"};
    }
    // Reached by None and by numbers that are no type at all, since the cast lets any number
    // through. Both parts are empty then.
    return {};
}
std::string TextData_QuestInfo::GetOfferTypeValue(int i32OfferType, int i32OfferValue) const {
    return TextOfCondition(i32OfferType, i32OfferValue).Value;
}

// In a chain of quests the conditions of the first quest count for all.
List<std::string> TextData_QuestInfo::GetQuestOfferString(int i32QuestIndex) const {
    const Row* quest = Find(i32QuestIndex);
    // If the first quest of the chain isn't in the table, there are no lines, even though the
    // quest asked for has a row.
    if (quest && quest->iQuest_Link > 0) quest = Find(quest->iQuest_Link_StartIndex);
    List<std::string> lines;
    if (!quest) return lines;
    for (const QuestOffer& offer : quest->List_QuestOffer)
        if (std::string key = GetOfferTypeKey(offer.iQuest_Offer_Type); !key.empty())
            lines.Add(NamedText(key, GetOfferTypeValue(offer.iQuest_Offer_Type, offer.iQuest_Offer_Value)));
    return lines;
}

// Returns a reference, either into the table or to one static empty list, so callers needn't test
// for null. An unknown quest and a class without an entry are both logged.
const List<QuestReward>& TextData_QuestInfo::GetRewardItem(JOB_TYPE Job, int Questindex) const {
    static const List<QuestReward> none;
    const Row* quest = Find(Questindex);
    const List<QuestReward>* rewards = quest ? quest->dicQuest_RewardItem.Find(Job) : nullptr;
    if (!rewards) Log::Error("잘못된 퀘스트 보상 요청 {} / {}", EnumName(Job), Questindex);
    return rewards ? *rewards : none;
}
