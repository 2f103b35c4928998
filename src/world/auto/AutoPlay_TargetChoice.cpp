// Whom to fight or what to pick up next: by what the player prefers, then by distance.
#include "world/auto/AutoPlay.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Hunting.h"
#include "game/rules/AttackRules.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/TargetRules.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/StackRoom.h"
#include "protocol/enums/Settings.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/FieldItem.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr float FailedSeconds = 3; // how long an unreachable target is left alone

// What counts for a target, added up. The first four outweigh all that the player prefers.
constexpr int GateInSiege = 10000, PlayerInSiege = 5000, SacredObjectInSiege = 2000;
constexpr int ItemsFirst = 2000;                        // things on the ground, if the player has chosen that
constexpr int ByRank[] = {1000, 500, 300, 100, 50, 10}; // a kind of target that he prefers, by its rank with him
constexpr int WithoutRank = 5;                          // such a kind behind those
constexpr int BeforeMonsters = 5;                       // players, and things on the ground

// What it counts that a target is of a kind which the player prefers. `isOfKind` is only asked if he does prefer it.
template <typename Ask>
int ValueOf(Settings::Targeting kind, Ask isOfKind) {
    const bool counts = AutoPlay::AutoSettingCheck_Use(kind) && isOfKind();
    return counts ? AutoPlay::CheckPriorityScore(AutoPlay::AutoSettingCheck_Order(kind)) : 0;
}

// Whether the player has listed this kind of monster for the hunt.
bool IsListed(const _TextData_NPCInfo_New& row) {
    return Game().listTargetHuntNPCIndexs.Contains(row.iNPC_Index);
}
const _TextData_NPCInfo_New* RowOfNpc(const Ref<Clickable>& object) {
    const Ref<NPC> npc = object.As<NPC>();
    return npc ? npc->Row() : nullptr;
}
// Whether it is a monster that is left alone, since listed ones are around.
bool IsUnlisted(const Ref<Clickable>& object) {
    const _TextData_NPCInfo_New* row = Game().bIsTargetHuntMode ? RowOfNpc(object) : nullptr;
    return row && row->iNPC_Index != 0 && !IsListed(*row);
}

bool IsAnyListed(const List<Ref<Clickable>>& candidates) {
    return std::ranges::any_of(candidates, [](const Ref<Clickable>& object) {
        const _TextData_NPCInfo_New* row = RowOfNpc(object);
        return row && IsListed(*row);
    });
}

// Of players, the side only counts in a siege.
bool IsOnMySide(const Clickable& object) {
    return (dynamic_cast<const NPC*>(&object) || IsOnCastleMap()) && object.IsOnOwnSide();
}
bool MayBeChosen(const Clickable& object) {
    return TargetRules::MayBeSought(object) && !IsOnMySide(object);
}

bool IsInHuntingArea(const Clickable& object, bool huntsPlayers) {
    const auto isNearFor = [&object](CharacterType kind) {
        return Game().AutoMoveDistanceControl(object.finaltilexy, kind, object.bodySize);
    };
    // Players who aren't hunted must also be as near as monsters.
    const bool isLikeMonsters = object.myType == CharacterType::PC && !huntsPlayers;
    return isNearFor(object.myType) && (!isLikeMonsters || isNearFor(CharacterType::NPC));
}

bool IsLoot(const Ref<Clickable>& object) {
    return object.As<FieldItem>() != nullptr;
}
const _TextData_ItemInfo_New* RowOfLoot(const Ref<Clickable>& object) {
    const Ref<FieldItem> item = object.As<FieldItem>();
    return item ? TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item->itemIndex) : nullptr;
}

bool IsWantedLoot(const Ref<FieldItem>& item) {
    GameMain& game = Game();
    const _TextData_ItemInfo_New* row = RowOfLoot(item);
    if (!row || !game.ItemRange_GetCheck(item)) return false;
    return game.IsChosenLoot(*row);
}

// Nobody can fight with a full bag, so the hunt leaves some room, also for the rewards of quests.
bool IsTooHeavyWith(int weight) {
    constexpr float FreeWeight = 2; // per cent
    return Game().GetInvenWeight(weight) * 100 > DEFINE::WeightLimit - FreeWeight || !Game().InvenWeightCheck();
}
bool HasFewPlaces() {
    constexpr int Few = 10;
    return Game().FreePlaces() <= Few;
}
// Returns the key of what to tell the player if an item has to stay, and null while there is room.
const char* WhyLeftLying(const _TextData_ItemInfo_New& found) {
    if (IsTooHeavyWith(found.iItem_Weight) || Game().MostToCarry(&found) < 1) return "UI.AUTOPLAY.LOOT_LEFT.HEAVY";
    const bool isTaken = !HasFewPlaces() || Game().RoomFor(found).OnStacks > 0;
    return isTaken ? nullptr : "UI.AUTOPLAY.LOOT_LEFT.FULL";
}
} // namespace

bool AutoPlay::LeavesLoot() {
    return IsTooHeavyWith(0) || HasFewPlaces();
}

// All that may be chosen here. It also notes whether monsters that the player has listed are among it.
static List<Ref<Clickable>> CandidatesAround() {
    GameMain& game = Game();
    const bool huntsPlayers = Settings::AutoPK_On.IsOn();
    List<Ref<Clickable>> candidates;
    for (const auto& [unique, object] : game._FieldObjectManage->liveFieldDic)
        if (object && MayBeChosen(*object) && IsInHuntingArea(*object, huntsPlayers)) candidates.Add(object);
    game.bIsTargetHuntMode = IsAnyListed(candidates);
    return candidates;
}

std::vector<AutoPlay::Choice> AutoPlay::InOrder(const List<Ref<Clickable>>& targets) {
    const Int3 from = Game().playerControl->GetValidMyPos();
    std::vector<Choice> choices;
    for (const Ref<Clickable>& object : targets)
        choices.push_back({object, ScoreOf(object), SquaredDistance(object->finaltilexy, from)});
    std::stable_sort(choices.begin(), choices.end(), [](const Choice& a, const Choice& b) {
        return std::pair(-a.Score, a.Distance) < std::pair(-b.Score, b.Distance);
    });
    return choices;
}

bool AutoPlay::AppointNextTarget(const Ref<Clickable>& preClick, bool bFromStick) {
    const Ref<Clickable> next = bFromStick ? NextToPress(preClick) : NextToHunt();
    if (!next) {
        Log::Info("FindNextTarget failed : there is no available target");
        return false;
    }
    Game().playerControl->SetClickedTarget_New(next);
    return true;
}

Ref<Clickable> AutoPlay::NextToPress(const Ref<Clickable>& last) {
    List<Ref<Clickable>> candidates = CandidatesAround();
    // A press always finds a target, even one that couldn't be reached lately. The hunt itself leaves such targets
    // alone for a while, or it would stand still before them.
    if (failedFieldDic.Count() >= candidates.Count() - 1) failedFieldDic.Clear();
    candidates.RemoveAll([&](const Ref<Clickable>& object) { return !MayPress(object); });
    const std::vector<Choice> choices = InOrder(candidates);
    return choices.empty() ? nullptr : ChoiceAfter(last, choices);
}

Ref<Clickable> AutoPlay::NextToHunt() {
    List<Ref<Clickable>> candidates = CandidatesAround();
    candidates.RemoveAll([&](const Ref<Clickable>& object) { return !MayHunt(object); });
    std::vector<Choice> choices = InOrder(candidates);
    LeaveLootWithoutRoom(choices);
    if (choices.empty()) return nullptr;
    // Training dummies come last.
    std::stable_partition(choices.begin(), choices.end(),
                          [](const Choice& choice) { return !IsOnlyForTraining(choice.Object); });
    return choices.front().Object;
}

Ref<Clickable> AutoPlay::ChoiceAfter(const Ref<Clickable>& last, const std::vector<Choice>& choices) {
    for (size_t i = 0; last && i + 1 < choices.size(); ++i)
        if (choices[i].Object->unique == last->unique) return choices[i + 1].Object;
    return choices.front().Object;
}

// What a foe counts in a siege besides what the player prefers.
static int ScoreInSiege(const Clickable& foe) {
    if (!IsOnCastleMap()) return 0;
    const auto* npc = dynamic_cast<const NPC*>(&foe);
    if (!npc) return PlayerInSiege;
    switch (npc->SiegeNPC_ArrayCheck()) {
    case NPC::SiegeRole::Gate: return GateInSiege;
    case NPC::SiegeRole::SacredObject: return SacredObjectInSiege;
    default: return 0;
    }
}
static int ScoreOfNpc(AutoPlay& hunt, NPC& npc) {
    using enum SettingBit_Control_BattleTargeting;
    return ValueOf(AutoBattlePriority_AttackNpc, [&] { return hunt.CheckAttacker(npc.unique); }) +
           ValueOf(AutoBattlePriority_PreemptiveNpc, [&] { return npc.atkFirst; }) +
           ValueOf(AutoBattlePriority_QuestNpc, [&] { return npc.CheckMainQuestTarget_New(); }) + ScoreInSiege(npc);
}
static int ScoreOfPlayer(AutoPlay& hunt, const PC& player) {
    const auto isOfEnemies = [&] { return StandingOfClan(ClanOf(&player)) == ClanStanding::Enemy; };
    using enum SettingBit_Control_BattleTargeting;
    return ValueOf(AutoBattlePriority_AttackPc, [&] { return hunt.CheckAttacker(player.unique); }) +
           ValueOf(AutoBattlePriority_EnemyPc, isOfEnemies) + ScoreInSiege(player);
}
int AutoPlay::ScoreOf(const Ref<Clickable>& object) {
    const auto isFound = [&] { return Game()._FieldObjectManage->list_Research.Contains(object); };
    int score = ValueOf(Settings::Targeting::AutoBattlePriority_Search, isFound);
    if (const Ref<NPC> npc = object.As<NPC>()) return score + ScoreOfNpc(*this, *npc);
    score += BeforeMonsters;
    if (object->myType == CharacterType::PC) return score + ScoreOfPlayer(*this, *object.As<PC>());
    const bool comesFirst = pickUpItem && object->myType == CharacterType::FIELDITEM && Game().ItemFirst_GetCheck();
    return comesFirst ? score + ItemsFirst : score;
}

int AutoPlay::CheckPriorityScore(int iPriority) {
    const bool hasRank = iPriority >= 0 && iPriority < static_cast<int>(std::size(ByRank));
    return hasRank ? ByRank[iPriority] : WithoutRank;
}

// --- Who can be chosen

// What holds for all of CandidatesAround, whoever seeks a target. The functions below it add what holds for a press and
// for the hunt, which later also leaves out some: LeaveLootWithoutRoom.
bool AutoPlay::CheckValidTarget(const Ref<Clickable>& element) {
    if (WasOutOfReach(element->unique) || !CheckClickableOwner(element)) return false;
    if (element.As<NPC>()) return RowOfNpc(element) != nullptr;
    const bool isPlayer = element->myType == CharacterType::PC;
    return IsLoot(element) || (isPlayer && AttackRules::IsOpponent(*element, AttackWay::Hunt));
}
bool AutoPlay::MayPress(const Ref<Clickable>& object) {
    return CheckValidTarget(object) && !IsLoot(object) && !IsUnlisted(object);
}
bool AutoPlay::MayHunt(const Ref<Clickable>& object) {
    if (!CheckValidTarget(object) || IsSpared(*object)) return false;
    if (IsLoot(object)) return IsWantedLoot(object.As<FieldItem>());
    const Ref<NPC> npc = object.As<NPC>();
    return !npc || (!IsUnlisted(object) && AttackRules::IsOpponent(*npc, AttackWay::Hunt));
}

bool AutoPlay::WasOutOfReach(uint32_t unique) {
    const FailedTarget* failed = failedFieldDic.Find(unique);
    if (!failed) return false;
    if (Clock::GameTime() - failed->Time <= FailedSeconds) return true;
    failedFieldDic.Remove(unique);
    Log::Info("오래된 {} 제거됨", unique);
    return false;
}

void AutoPlay::LeaveLootWithoutRoom(std::vector<Choice>& choices) {
    std::erase_if(choices, [this](const Choice& choice) {
        const _TextData_ItemInfo_New* loot = RowOfLoot(choice.Object);
        const char* whyLeft = loot ? WhyLeftLying(*loot) : nullptr;
        if (whyLeft && !std::exchange(isLeavingTold, true)) ToastWords(whyLeft);
        return whyLeft != nullptr;
    });
}

// --- What the player has set, and who is who

bool AutoPlay::AutoSettingCheck_Use(Settings::Targeting kind) {
    return !Settings::Targeting_Off.IsOn() && ReserchData::dic_AR_TargetingCheck(kind);
}

int AutoPlay::AutoSettingCheck_Order(Settings::Targeting kind) {
    return ReserchData::dic_AR_Targeting(kind);
}

bool AutoPlay::CheckAttacker(uint32_t unique) {
    return Game()._FieldObjectManage->dic_Attacker.Contains(unique);
}

bool AutoPlay::CheckClickableOwner(const Ref<Clickable>& clickable) {
    return Game().playerControl->isTargetMine(clickable);
}

bool AutoPlay::IsSpared(const Clickable& object) {
    // The player may have chosen a monster for which the hunt wouldn't look.
    const AttackWay way = object.myType == CharacterType::NPC ? AttackWay::Blow : AttackWay::Hunt;
    return AttackRules::WhyNot(object, way) != nullptr;
}
