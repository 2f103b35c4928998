#include "ui/quests/QuestWay.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Quests.h"
#include "game/texts/Words.h"
#include "map/StepsBetween.h"
#include "protocol/enums/QuestTutorial.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/quests/Guess.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/control/Journey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
int questOnTheWay = 0; // to whose place the player is being moved

int TilesTo(const Int3& tile) {
    return StepsBetween(tile, Game()._FieldObjectManage->GetMyPC()->finaltilexy);
}
// Of those in view.
Ref<NPC> NearestOf(const List<int>& kinds) {
    Ref<NPC> nearest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (npc && npc->deadOrAlive == DeadOrAlive::ALIVE && kinds.Contains(FirstShape::Of(*npc)) &&
            (!nearest || TilesTo(npc->finaltilexy) < TilesTo(nearest->finaltilexy)))
            nearest = npc;
    }
    return nearest;
}

void TalkTo(const Ref<NPC>& person) {
    constexpr int Near = 4;           // tiles
    MainScreen()->ReleaseAllToggle(); // a hunt would lead away from whom he is to meet
    const auto talk = [unique = person->unique] {
        const Ref<Clickable> there = Game()._FieldObjectManage->liveFieldDic.Get(unique);
        if (there && MainScreen()) Game().playerControl->ProcessObjClick_FromOut(there);
    };
    if (TilesTo(person->finaltilexy) <= Near || !Journey::To(person->finaltilexy, talk)) talk();
}

// Who looks into his bag sees neither where he walks nor whom he meets there.
bool IsInOtherWindow() {
    const Ref<UIManager> windows = UIManager::instance;
    return windows && windows->HasOpenWindow() && !windows->IsUIConActive(enum_UICon::UICon_WorldMap);
}

bool IsFoughtAlready(const NPC& foe) {
    return Game()._FieldObjectManage->dic_Attacker.Contains(foe.unique) ||
           Game().playerControl->targetclickable.Get() == &foe;
}

// A single foe is fought by hand; so are the first ones of all. A blow alone finds no long way round, and would lead to
// a boss also while the player reads something.
void Fight(const Ref<NPC>& foe) {
    constexpr int Near = 6; // tiles
    const Int3 own = Game()._FieldObjectManage->GetMyPC()->finaltilexy;
    const auto isGone = [foe, unique = foe->unique] { return !foe || foe->unique != unique; }; // figures are used again
    const auto isNear = [foe, isGone] { return isGone() || TilesTo(foe->finaltilexy) <= Near; };
    const auto strike = [foe, isGone] {
        if (!isGone() && foe->deadOrAlive == DeadOrAlive::ALIVE && MainScreen()) Fight(foe);
    };
    const bool isBossAhead = foe->Row() && foe->Row()->IsBossType() && !IsFoughtAlready(*foe);
    if (!isNear() && (isBossAhead || !Journey::IsStraight(own, foe->finaltilexy))) {
        MainScreen()->ReleaseAllToggle(); // the hunt would take somebody on the way
        if (Journey::To(foe->finaltilexy, strike, IsInOtherWindow, isNear)) return;
    }
    PlayerControl& control = *Game().playerControl;
    if (control.targetclickable != foe) control.SetClickedTarget_New(foe, false);
    if (Game()._FieldObjectManage->GetMyPC()->IsHorse()) return control.AttackToggle_New(true); // it gets off first
    control.SetClickedTarget_New(foe, true);
    control.ProcessMouseUp_AfterAct(false);
}

// A single foe, with whom the player begins the fight. The first ones of all only wait to be struck.
bool HasOwnFoe(const _TextData_QuestInfo_New& quest) {
    return IsFoughtByHand(quest) && quest.iQuest_Tutorial != QuestTutorial::Leads;
}
Int3 TileOf(const List<int>& place) { // none without one
    return {place[0], place[1]};
}
bool IsTalk(const _TextData_QuestInfo_New& quest, int goal) {
    return quest.List_QuestTarget.Has(goal) && quest.List_QuestTarget[goal].iQuest_Goal_Type == ToInt(GoalType::Talk);
}
// Where it is hunted, if that is on this map and near.
std::optional<Int3> NearestPlace(const _TextData_QuestInfo_New& quest) {
    constexpr int Farthest = 25; // tiles
    std::optional<Int3> nearest;
    const auto places = quest.GoalLocations();
    for (size_t goal = 0; goal < places.size(); ++goal) {
        const Int3 tile = TileOf(*places[goal]);
        if (IsTalk(quest, static_cast<int>(goal)) || tile == Int3()) continue; // somebody waits there, or it has fewer
        const bool isNear = TilesTo(tile) <= Farthest;
        if (isNear && (!nearest || TilesTo(tile) < TilesTo(*nearest))) nearest = tile;
    }
    return nearest;
}

// He is near, but doesn't see the player yet.
Ref<NPC> FoeAhead(const _TextData_QuestInfo_New& quest) {
    constexpr int Safe = 12; // tiles
    if (!Game()._FieldObjectManage->GetMyPC() || !HasOwnFoe(quest)) return nullptr;
    const Ref<NPC> foe = NearestOf(quest.List_QuestTarget.First().iQuest_Goal_Target);
    return foe && foe->Row() && TilesTo(foe->finaltilexy) <= Safe ? foe : nullptr;
}
// The view ends sooner towards its sides: there he sees the player as soon as he is seen. So the place around which he
// walks counts, too.
bool IsBeforeFoe(const _TextData_QuestInfo_New& quest) {
    constexpr int Safe = 14; // tiles
    if (FoeAhead(quest)) return true;
    if (!HasOwnFoe(quest) || quest.iQuest_GoalLocationMapIDX != Game().MyMapIndex || !OwnCharacter()) return false;
    const std::optional<Int3> place = NearestPlace(quest);
    return place && TilesTo(*place) <= Safe;
}

int toldOf = 0; // the quest whose foe the player has been told of last
void TellOfFoe(const _TextData_QuestInfo_New& quest) {
    toldOf = quest.iQuest_Index;
    const int foe = quest.List_QuestTarget.First().iQuest_Goal_Target.First();
    if (const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(foe))
        GameScreen::Toast(GameMain::GetTranslationFile("UI.QUEST.FOE_AHEAD", "<NPC_NAME>", row->GetNPCName()), true);
}

// Whoever has come after the player would fight beside a boss, so he is the first. Nobody when none has, or when the
// fight with the boss has begun.
Ref<NPC> FightPursuer(const NPC& boss) {
    constexpr int Near = 8; // tiles
    const FieldObjectManage& field = *Game()._FieldObjectManage;
    if (!boss.Row() || !boss.Row()->IsBossType() || IsFoughtAlready(boss)) return nullptr;
    Ref<NPC> nearest;
    for (const auto& [unique, until] : field.dic_Attacker) {
        const Ref<NPC> npc = field.liveFieldDic.Get(unique).As<NPC>();
        if (!npc || npc->deadOrAlive != DeadOrAlive::ALIVE || TilesTo(npc->finaltilexy) > Near) continue;
        if (!nearest || TilesTo(npc->finaltilexy) < TilesTo(nearest->finaltilexy)) nearest = npc;
    }
    if (!nearest) return nullptr;
    GameScreen::Toast(
        GameMain::GetTranslationFile("UI.QUEST.FOE_AHEAD.PURSUED", "<NPC_NAME>", boss.Row()->GetNPCName()));
    Fight(nearest);
    return nearest;
}
// Once the pursuer has fallen, unless the player has turned to something else. Whoever has run from him isn't led back.
Routine GoOnAfter(Ref<NPC> pursuer, std::function<void()> goOn) {
    constexpr float Look = 0.2f, Patience = 30; // seconds
    const uint32_t unique = pursuer->unique;
    for (float waited = 0; waited < Patience; waited += Look) {
        co_await Seconds(Look);
        const Ref<PC> own = MainScreen() ? OwnCharacter() : nullptr;
        if (!own || own->deadOrAlive == DeadOrAlive::DEAD) co_return;
        const PlayerControl& control = *Game().playerControl;
        const bool isGone = !pursuer || pursuer->unique != unique;
        const bool hasOtherFoe = control.targetclickable && control.targetclickable != pursuer;
        if (isGone || hasOtherFoe || control.joystickclicked) co_return;
        if (pursuer->deadOrAlive == DeadOrAlive::ALIVE) continue;
        if (control.finaldest == Int3() && !UIManager::instance->HasOpenWindow()) goOn();
        co_return;
    }
}

// Who hunts by himself would turn to what he meets. It is the player who begins the fight with a single foe.
bool WalkTo(const Int3& place, const _TextData_QuestInfo_New& quest, std::function<void()> arrived) {
    if (Journey::WayTo(place).Empty()) return false;
    MainScreen()->ReleaseAllToggle();
    const auto arrives = [&quest, arrived = std::move(arrived)] {
        if (!IsBeforeFoe(quest)) return arrived();
        const Ref<NPC> foe = FoeAhead(quest);
        if (foe && FightPursuer(*foe))
            toldOf = quest.iQuest_Index;
        else
            TellOfFoe(quest);
    };
    return Journey::To(place, arrives, IsInOtherWindow, [&quest] { return IsBeforeFoe(quest); });
}

// Where something is left to be done; all places where none is of such a goal.
List<Int3> OpenPlaces(const _TextData_QuestInfo_New& quest) {
    List<Int3> all, open;
    const auto places = quest.GoalLocations();
    for (size_t goal = 0; goal < places.size(); ++goal) {
        const Int3 tile = TileOf(*places[goal]);
        if (tile == Int3()) continue;
        all.Add(tile);
        if (!TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(quest.iQuest_Index, static_cast<int>(goal)))
            open.Add(tile);
    }
    return open.Empty() ? all : open;
}

// What is done in a window needs no way anywhere.
std::optional<enum_UICon> WindowOf(const QuestTargetInfo& goal) {
    switch (static_cast<GoalType>(goal.iQuest_Goal_Type)) {
    case GoalType::Potion_Auto: return enum_UICon::UICon_Setting;
    case GoalType::SkillBookUse:
    case GoalType::SkillSlotDrag: return enum_UICon::UICon_Mugong_New;
    case GoalType::EightStoneEquip: return enum_UICon::UICon_EightStone;
    default: return std::nullopt;
    }
}

// --- The next goal, by its number in the quest. False when there is nothing to be done for it by hand.

bool TalkForGoal(const _TextData_QuestInfo_New& quest, int number) {
    if (Guess::Is(quest.List_QuestTarget[number]) && NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target)) {
        ToastWords("UI.QUEST.GUESS.HERE", true);
        return true;
    }
    if (const Ref<NPC> person = NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target)) {
        TalkTo(person);
        return true;
    }
    if (!Game().bCurDungeon) return false; // there are quicker ways to him
    const Int3 place = TileOf(*quest.GoalLocations().at(static_cast<size_t>(number)));
    return WalkTo(place, quest, [&quest, number] { TalkForGoal(quest, number); });
}
// Whoever isn't at the place of those who are to be fought goes there first.
constexpr int AtPlace = 10; // tiles
bool FightForGoal(const _TextData_QuestInfo_New& quest, int number);
bool HuntForGoal(const _TextData_QuestInfo_New& quest, int number) {
    const std::optional<Int3> place = NearestPlace(quest);
    const Ref<NPC> prey = NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target);
    const bool isAmongPrey = prey && TilesTo(prey->finaltilexy) <= AtPlace; // there may be more than one such place
    if (!isAmongPrey && !place) return false;
    if (!isAmongPrey && TilesTo(*place) > AtPlace)
        return WalkTo(*place, quest, [&quest, number] { FightForGoal(quest, number); });
    MainScreen()->HuntForQuest();
    return true;
}
// He may only have wanted to be led there. Who stands nearer is seen by his foe, too.
bool ComesUnawares(const _TextData_QuestInfo_New& quest, int number, const NPC& foe) {
    constexpr int Seen = 9; // tiles
    return number == 0 && toldOf != quest.iQuest_Index && HasOwnFoe(quest) && TilesTo(foe.finaltilexy) > Seen &&
           !IsFoughtAlready(foe);
}
bool FightFoeForGoal(const _TextData_QuestInfo_New& quest, int number) {
    constexpr int Beside = 3; // tiles
    const auto goOn = [&quest, number] { FightForGoal(quest, number); };
    if (const Ref<NPC> foe = NearestOf(quest.List_QuestTarget[number].iQuest_Goal_Target)) {
        if (ComesUnawares(quest, number, *foe)) {
            TellOfFoe(quest);
            return true;
        }
        if (const Ref<NPC> pursuer = FightPursuer(*foe))
            UIManager::instance->Start(GoOnAfter(pursuer, goOn));
        else
            Fight(foe);
        return true;
    }
    const std::optional<Int3> place = NearestPlace(quest);
    if (!place) return false;
    if (TilesTo(*place) > Beside && IsBeforeFoe(quest)) { // he has been told, and wants to fight
        const auto isInView = [&quest] { return static_cast<bool>(FoeAhead(quest)); };
        if (Journey::To(*place, goOn, IsInOtherWindow, isInView)) return true;
    }
    if (TilesTo(*place) > AtPlace) return WalkTo(*place, quest, goOn);
    if (!Game().playerControl->HasFoe()) ToastWords("UI.PlayerControl.ERROR.MSG.8"); // none is in view
    return true;
}
bool FightForGoal(const _TextData_QuestInfo_New& quest, int number) {
    const bool isByHand = IsFoughtByHand(quest) || quest.iQuest_Tutorial == QuestTutorial::Leads;
    return isByHand ? FightFoeForGoal(quest, number) : HuntForGoal(quest, number);
}
// Whoever is in a raid fights its boss, elsewhere all that comes.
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
    case GoalType::Get: return quest.IsNeedActivityAutoFight() && FightForGoal(quest, number); // monsters carry it
    case GoalType::Kill: return FightForGoal(quest, number);
    case GoalType::Clear_Dungeon: FightInDungeon(); return true;
    default: return false;
    }
}

// As with another press on it, unless the player looks at something else by now.
void GoOnThere(int quest) {
    if (!MainScreen() || UIManager::instance->HasOpenWindow()) return;
    const std::shared_ptr<QuestData_Main> held = QuestWay::Running(quest);
    if (held && !QuestWay::LeavesToPlayer(*held)) MainScreen()->questTapCon->ClickQuest(quest, false);
}

// Who walks on meanwhile, or is spoken to, has something else to do.
Routine TakeUpThere(int quest) {
    constexpr float Look = 0.5f, Patience = 15; // seconds
    constexpr int AroundArrival = 2;            // tiles
    std::optional<Int3> arrival;
    for (float waited = 0; waited < Patience; waited += Look) {
        co_await Seconds(Look);
        while (UIManager::instance->HasOpenWindow()) co_await Seconds(Look); // who reads meanwhile comes back to it
        const Ref<PC> own = MainScreen() ? Game()._FieldObjectManage->GetMyPC() : nullptr;
        if (!own || LoadingUIManager::IsLoadingScreenPlaying()) continue;
        if (!arrival) arrival = own->finaltilexy;
        if (TilesTo(*arrival) > AroundArrival || IsShown(UIManager::instance->NpcTalkUIContainer_)) co_return;
        const std::shared_ptr<QuestData_Main> held = QuestWay::Running(quest);
        if (!held) continue;
        if (QuestWay::LeavesToPlayer(*held)) co_return;
        const bool hasOwnFoe = HasOwnFoe(*TextDataHolder::GetTextData_QuestInfo().Find(quest));
        if (!hasOwnFoe && QuestWay::Begin(*held)) co_return;
    }
}

// Somebody to whom the player is being led. Where that is refused, it is soon forgotten.
struct Host {
    std::string Name;
    float Until = 0; // game time
};
Host host;
Ref<NPC> PersonNamed(const std::string& name) {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<NPC> npc = object.As<NPC>(); npc && npc->Row() && npc->Row()->strNPC_Name == name) return npc;
    return nullptr;
}
Routine MeetThere(std::string name) {
    constexpr float Look = 0.5f, Patience = 15; // seconds
    for (float waited = 0; waited < Patience; waited += Look) {
        co_await Seconds(Look);
        if (!MainScreen() || Game().playerControl->joystickclicked) co_return; // he goes elsewhere
        if (!Game()._FieldObjectManage->GetMyPC() || LoadingUIManager::IsLoadingScreenPlaying()) continue;
        if (UIManager::instance->HasOpenWindow() || IsShown(UIManager::instance->NpcTalkUIContainer_)) co_return;
        if (const Ref<NPC> person = PersonNamed(name)) co_return TalkTo(person);
    }
}

const int arrives = FieldNews::OwnCharacterAppears.Add([] {
    const Host led = std::exchange(host, {});
    if (const int quest = std::exchange(questOnTheWay, 0))
        UIManager::instance->Start(TakeUpThere(quest));
    else if (Clock::GameTime() < led.Until)
        UIManager::instance->Start(MeetThere(led.Name));
});
} // namespace

std::shared_ptr<QuestData_Main> QuestWay::Running(int quest) {
    for (const std::shared_ptr<QuestData_Main>& held : TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList())
        if (held && held->iQuestIndex == quest && held->bProgress) return held;
    return nullptr;
}

bool QuestWay::Begin(const QuestData_Main& held) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = quests.Find(held.iQuestIndex);
    if (Game().bautoQuest || !quest) return false;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        if (quests.IsReachedAhead(held.iQuestIndex, i)) continue;
        const std::optional<enum_UICon> window = WindowOf(quest->List_QuestTarget[i]);
        if (!window) break; // the next goal lies elsewhere
        UIManager::instance->AllUIClose(false);
        MainScreen()->UIOpen(ToInt(*window));
        return true;
    }
    if (quest->iQuest_GoalLocationMapIDX != Game().MyMapIndex) return false;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        if (quests.IsReachedAhead(held.iQuestIndex, i)) continue;
        if (quest->List_QuestTarget[i].iQuest_Goal_Type == ToInt(GoalType::Use))
            return false; // it brings those who are to be fought
        if (!BeginGoal(*quest, i)) continue;
        if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest)) // where it was pressed
            UIManager::instance->UIClose(enum_UICon::UICon_Quest);
        return true;
    }
    return false;
}

bool QuestWay::Walk(const _TextData_QuestInfo_New& quest) {
    constexpr int Longest = 75, Leg = 10, There = 3; // tiles; the first is half a minute
    if (Game().bautoQuest || quest.iQuest_Tutorial == QuestTutorial::Leads ||
        quest.iQuest_GoalLocationMapIDX != Game().MyMapIndex)
        return false;
    for (const Int3& tile : OpenPlaces(quest)) {
        if (TilesTo(tile) <= There) {
            GameScreen::Toast(quest.strQuest_Explain, true);
            return true;
        }
        if (Journey::WayTo(tile).Count() * Leg > Longest) continue;
        if (!WalkTo(tile, quest, [index = quest.iQuest_Index] { GoOnThere(index); })) continue;
        UIManager::instance->AllUIClose(false);
        return true;
    }
    return false;
}

void QuestWay::TakeUpOnArrival(const _TextData_QuestInfo_New& quest) {
    if (quest.BeginsWith(GoalType::Talk) || quest.BeginsWith(GoalType::Use) || HasOwnFoe(quest))
        questOnTheWay = quest.iQuest_Index;
}

void QuestWay::MeetOnArrival(const _TextData_WarpInfo& place) {
    constexpr float Longest = 10; // seconds
    if (place.iWarp_Type == enum_WarpType::Npc) host = {place.strWarp_Name, Clock::GameTime() + Longest};
}

bool QuestWay::LeavesToPlayer(const QuestData_Main& held) {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(held.iQuestIndex);
    if (Game().bautoQuest || !quest || !held.bProgress) return false;
    if (TellOfThing(held)) return true;
    const bool isInView = HasOwnFoe(*quest) && NearestOf(quest->List_QuestTarget.First().iQuest_Goal_Target);
    if (!isInView && !IsBeforeFoe(*quest)) return false;
    TellOfFoe(*quest);
    return true;
}
