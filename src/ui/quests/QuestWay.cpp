#include "ui/quests/QuestWay.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "protocol/enums/QuestTutorial.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestSteps.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/SingleFoe.h"
#include "world/NPC.h"
#include "world/control/Journey.h"
#include "world/control/PlayerControl.h"

using namespace QuestSteps;

namespace {
// Walks to the place of a quest. Automatic hunting ends, since it would turn to monsters on the way. If the quest has
// only one foe, the player stops before him and begins the fight himself.
bool WalkTo(const Int3& place, const _TextData_QuestInfo_New& quest, std::function<void()> arrived) {
    if (Journey::WayTo(place).Empty()) return false;
    MainScreen()->ReleaseAllToggle();
    const auto atItsEnd = [&quest, arrived = std::move(arrived)] {
        if (!SingleFoe::IsNear(quest)) return arrived();
        const Ref<NPC> foe = SingleFoe::Ahead(quest);
        if (!foe || !SingleFoe::FightPursuer(*foe)) SingleFoe::Tell(quest);
    };
    return GoTo(place, atItsEnd, [&quest] { return SingleFoe::IsNear(quest); });
}

// The places of goals that aren't reached yet; all places if there are none.
List<Int3> OpenPlaces(const _TextData_QuestInfo_New& quest) {
    List<Int3> all, open;
    int goal = 0;
    for (const Int3& tile : quest.GoalTiles()) {
        const bool isReached = TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(quest.iQuest_Index, goal++);
        if (tile == Int3()) continue;
        all.Add(tile);
        if (!isReached) open.Add(tile);
    }
    return open.Empty() ? all : open;
}

// The window in which a goal is reached. Then there is no need to walk anywhere.
std::optional<enum_UICon> WindowOf(const QuestTargetInfo& goal) {
    switch (static_cast<GoalType>(goal.iQuest_Goal_Type)) {
    case GoalType::Potion_Auto: return enum_UICon::UICon_Setting;
    case GoalType::SkillBookUse:
    case GoalType::SkillSlotDrag: return enum_UICon::UICon_Mugong_New;
    case GoalType::EightStoneEquip: return enum_UICon::UICon_EightStone;
    default: return std::nullopt;
    }
}

// --- Beginning the next goal; number: its place in the quest. False when the player can't do anything for it himself

bool TalkForGoal(const _TextData_QuestInfo_New& quest, int number) {
    const QuestTargetInfo& goal = quest.List_QuestTarget[number];
    if (const Ref<NPC> person = NearestOf(goal.iQuest_Goal_Target)) {
        TalkTo(person);
        return true;
    }
    if (!Game().bCurDungeon) return false; // outside of dungeons the server can take the player there faster
    const Int3 place = quest.GoalTiles().at(static_cast<size_t>(number));
    return WalkTo(place, quest, [&quest, number] { TalkForGoal(quest, number); });
}
bool FightForGoal(const _TextData_QuestInfo_New& quest, int number);
// If the player isn't near the monsters of the quest, he goes there first.
bool HuntForGoal(const _TextData_QuestInfo_New& quest, int number) {
    const Ref<NPC> prey = NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target);
    if (!prey || TilesTo(prey->finaltilexy) > AtPlace) { // the quest can have several places with these monsters
        const std::optional<Int3> ground = NearestGround(quest);
        if (!ground) return false;
        if (TilesTo(*ground) > AtPlace)
            return WalkTo(*ground, quest, [&quest, number] { FightForGoal(quest, number); });
    }
    MainScreen()->HuntForQuest();
    return true;
}
// If a monster has followed the player to a boss, it is attacked first.
void AttackFoe(const Ref<NPC>& foe, std::function<void()> goOn) {
    if (!SingleFoe::FightPursuer(*foe, std::move(goOn))) Fight(foe);
}
// For single foes, and for the monsters of the tutorial, which only wait to be hit.
bool FightByHand(const _TextData_QuestInfo_New& quest, int number) {
    constexpr int Beside = 3; // tiles
    const auto goOn = [&quest, number] { FightForGoal(quest, number); };
    if (const Ref<NPC> foe = NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target)) {
        if (SingleFoe::ComesUnawares(quest, *foe))
            SingleFoe::Tell(quest);
        else
            AttackFoe(foe, goOn);
        return true;
    }
    const std::optional<Int3> place = NearestGround(quest);
    if (!place) return false;
    // near the place of a single foe he walks on until he sees him
    const auto isInView = [&quest] { return static_cast<bool>(SingleFoe::Ahead(quest)); };
    if (SingleFoe::IsNear(quest) && TilesTo(*place) > Beside && GoTo(*place, goOn, isInView)) return true;
    if (TilesTo(*place) > AtPlace) return WalkTo(*place, quest, goOn);
    if (!Game().playerControl->HasFoe()) ToastWords("UI.PlayerControl.ERROR.MSG.8"); // nobody is here
    return true;
}
bool FightForGoal(const _TextData_QuestInfo_New& quest, int number) {
    const bool isInTutorial = quest.iQuest_Tutorial == QuestTutorial::Leads;
    return SingleFoe::IsIn(quest) || isInTutorial ? FightByHand(quest, number) : HuntForGoal(quest, number);
}
// In a raid this attacks its boss, in other dungeons all monsters.
void FightInDungeon() {
    List<int> bosses;
    for (const _TextData_BossRaidInfo* step : TextDataHolder::GetTextData_BossRaidInfo().GetAllDungeonInfo())
        if (step->iMapIndex == Game().MyMapIndex) bosses.Add(step->iBoss_Index);
    if (bosses.Empty())
        MainScreen()->HuntForQuest();
    else if (const Ref<NPC> boss = NearestOf(bosses))
        Fight(boss);
}
bool BeginGoal(const _TextData_QuestInfo_New& quest, int number) {
    switch (static_cast<GoalType>(quest.List_QuestTarget[number].iQuest_Goal_Type)) {
    case GoalType::Talk: return TalkForGoal(quest, number);
    // monsters drop what the player has to get
    case GoalType::Get: return quest.IsNeedActivityAutoFight() && FightForGoal(quest, number);
    case GoalType::Kill: return FightForGoal(quest, number);
    case GoalType::Clear_Dungeon: FightInDungeon(); return true;
    default: return false;
    }
}

// Goes on as if the player had pressed the quest again, unless he has opened a window meanwhile.
void GoOnThere(int quest) {
    if (!MainScreen() || UIManager::instance->HasOpenWindow()) return;
    const std::shared_ptr<QuestData_Main> held = QuestWay::Running(quest);
    if (held && !QuestWay::TellOfOwnStep(*held)) MainScreen()->questTapCon->ClickQuest(quest, false);
}

// The window in which the next goal is reached; empty when that is in the field.
std::optional<enum_UICon> WindowOfNextGoal(const _TextData_QuestInfo_New& quest) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    for (int i = 0; i < quest.List_QuestTarget.Count(); ++i)
        if (!quests.IsReachedAhead(quest.iQuest_Index, i)) return WindowOf(quest.List_QuestTarget[i]);
    return std::nullopt;
}
} // namespace

std::shared_ptr<QuestData_Main> QuestWay::Running(int quest) {
    for (const std::shared_ptr<QuestData_Main>& held : TextDataHolder::GetTextData_QuestInfo().TakenQuests())
        if (held->iQuestIndex == quest) return held;
    return nullptr;
}

bool QuestWay::Begin(const QuestData_Main& held) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = quests.Find(held.iQuestIndex);
    if (Game().bautoQuest || !quest) return false;
    if (const std::optional<enum_UICon> window = WindowOfNextGoal(*quest)) {
        UIManager::instance->AllUIClose(false);
        MainScreen()->UIOpen(ToInt(*window));
        return true;
    }
    if (quest->iQuest_GoalLocationMapIDX != Game().MyMapIndex) return false;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        if (quests.IsReachedAhead(held.iQuestIndex, i)) continue;
        if (quest->List_QuestTarget[i].iQuest_Goal_Type == ToInt(GoalType::Use))
            return false; // using it calls the monsters for the other goals
        if (!BeginGoal(*quest, i)) continue;
        // the press may have come from the quest window
        if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest))
            UIManager::instance->UIClose(enum_UICon::UICon_Quest);
        return true;
    }
    return false;
}

bool QuestWay::Walk(const _TextData_QuestInfo_New& quest) {
    constexpr int Longest = 75, There = 3; // in tiles; a walk of Longest takes half a minute
    if (Game().bautoQuest || quest.iQuest_Tutorial == QuestTutorial::Leads ||
        quest.iQuest_GoalLocationMapIDX != Game().MyMapIndex)
        return false;
    for (const Int3& tile : OpenPlaces(quest)) {
        if (TilesTo(tile) <= There) {
            GameScreen::Toast(quest.strQuest_Explain, true);
            return true;
        }
        if (Journey::WayTo(tile).Count() * Journey::Leg > Longest) continue;
        if (!WalkTo(tile, quest, [index = quest.iQuest_Index] { GoOnThere(index); })) continue;
        UIManager::instance->AllUIClose(false);
        return true;
    }
    return false;
}

bool QuestWay::TellOfOwnStep(const QuestData_Main& held) {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(held.iQuestIndex);
    if (Game().bautoQuest || !quest || !held.bProgress) return false;
    if (TellOfThing(held)) return true;
    const bool isInView = SingleFoe::IsIn(*quest) && NearestOf(quest->List_QuestTarget.First().iQuest_Goal_Target);
    if (!isInView && !SingleFoe::IsNear(*quest)) return false;
    SingleFoe::Tell(*quest);
    return true;
}
