/*
 * Answers whether the own character may attack a target, as a yes or no from IsOpponent or as the
 * key of a message from the two WhyNot functions. Both of these go through WhyNotTarget, which
 * asks the rules for players first, then on castle maps those of the siege if nothing speaks
 * against the attack yet. The AttackWay is handed down, since blows, skills and hunting spare
 * different targets. No answer is kept: it holds only for the present state of the game.
 */
#include "game/rules/AttackRules.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/records/QuestRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/SiegeRules.h"
#include "map/MapManage.h"
#include "protocol/PlayerFights.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Whether the current main quest asks the player to kill this monster.
bool IsWantedByMainQuest(const _TextData_NPCInfo_New& row) {
    const GameMain& game = Game();
    const _TextData_QuestInfo_New* quest =
        game.mainQuest ? TextDataHolder::GetTextData_QuestInfo().Find(game.mainQuest->iQuestIndex) : nullptr;
    if (!quest) return true; // who has none may strike all such monsters
    // Jobs count from 1 here, but the targets of a goal from 0: job 3 looks at entry 2. A goal
    // without an entry for the job is passed over.
    const int job = static_cast<int>(OwnCharacter()->Job()) - 1;
    for (const QuestTargetInfo& goal : quest->List_QuestTarget)
        if (GoalType{goal.iQuest_Goal_Type} == GoalType::KillQuestMonster && goal.iQuest_Goal_Target.Has(job) &&
            goal.iQuest_Goal_Target[job] == row.iNPC_Index)
            return true;
    return false;
}

bool IsOpponentOf(const NPC& npc, AttackWay way) {
    if (npc.IsOnOwnSide()) return false;
    const _TextData_NPCInfo_New* row = npc.Row();
    // Without a row its kind is unknown: blows and skills may still strike it, but hunting doesn't
    // pick it.
    if (!row) return way != AttackWay::Hunt;
    switch (way) {
    case AttackWay::Blow: // plain blows also hit trees and ores
        return row->Type() != NpcType::Peaceful && (row->Type() != NpcType::QuestMonster || IsWantedByMainQuest(*row));
    case AttackWay::Skill: return row->IsHitBySkills();
    case AttackWay::Hunt:
        // A siege tower that the table doesn't mark as hunted still is while CastleBuff_Check
        // holds.
        return row->IsHunted() || (row->Type() == NpcType::SiegeTower && OwnCharacter()->CastleBuff_Check());
    }
    return false;
}

// The exclusions come first, so members of the party aren't hunted on castle maps either, where
// nothing further is asked. Elsewhere the tile requested by the own control decides, not that of
// the target. Failing that, he must be listed as an attacker or in list_Research, and the ground
// mustn't be safe.
bool IsHuntedPlayer(const Clickable& player) {
    GameMain& game = Game();
    if (!game.bPkMode() || game._List_CloneUnique.Contains(player.unique)) return false;
    if (game.CheckPartyFieldUnique(player.unique)) return false;
    if (IsOnCastleMap()) return true;
    const Int3& tile = game.playerControl->requestedTile;
    if (game.PVPTileCheck(tile.X, tile.Y)) return true;
    const FieldObjectManage& field = *game._FieldObjectManage;
    const auto isPlayer = [&](const Ref<Clickable>& found) { return found && found->unique == player.unique; };
    return CurrentGround() != enum_PVP::SafeGround &&
           (field.dic_Attacker.Contains(player.unique) || std::ranges::any_of(field.list_Research, isPlayer));
}

bool IsOnSafeGround() {
    return IsSafeGround({.IsSafe = CurrentGround() == enum_PVP::SafeGround, .AreInRing = IsInArena()});
}

AttackRefusal WhyNotPlayer(const Clickable& player, AttackWay way) {
    const Ref<PC> own = OwnCharacter();
    // RulesCheck says yes to Pk outside of disputed zones, so a common faction protects only
    // there. Without an own character, nobody counts as being on the same side.
    const char* whyNot =
        WhyNoFight({.WantsToFight = Game().bPkMode(),
                    .AreInParty = Game().CheckPartyFieldUnique(player.unique),
                    .AreOnOneSide = own && !CampRulesCheck::RulesCheck(CampRules::DisputeZone, DisputeZoneType::Pk,
                                                                       own->partisan_2914K, &player)});
    if (whyNot) return {whyNot};
    if (way == AttackWay::Hunt && AttackRules::SparesOwnClan(player)) return {"UI.PlayerControl.ERROR.MSG.3"};
    // the server itself refuses blows on safe ground
    if (way == AttackWay::Skill && IsOnSafeGround())
        return {.Text = "NetworkProcess.CheckCanUseSkill.184.64", .MayPass = true};
    return {};
}

const char* WhyNotInSiege(const Clickable& target, AttackWay way) {
    const auto* npc = dynamic_cast<const NPC*>(&target);
    const int index = npc ? npc->Index() : 0;
    if (SiegeRules::IsGate(index) && Game().Base_SiegeState == Siege_State::Eve) return "UI.SIEGE.ERROR.MSG.27";
    if (SiegeRules::IsSacredObject(index) && OwnCharacter()->CastleBuff_Check()) return "UI.SIEGE.ERROR.MSG.20";
    // Skills never hit players of the own faction, nor those of the own side in the siege.
    const bool isSparedBySkills = !npc && (target.isOurSide || target.isCastleOutSide);
    // A blow is refused only if IsOnOwnSide says so; a skill also if either flag is set on a
    // target that is no NPC.
    const bool isSpared = target.IsOnOwnSide() || (way == AttackWay::Skill && isSparedBySkills);
    return isSpared ? "UI.SIEGE.ERROR.MSG.22" : nullptr;
}

// A refusal by the rules for players is returned whole, so its MayPass survives; one from the
// siege leaves MayPass false.
AttackRefusal WhyNotTarget(const Clickable& target, AttackWay way) {
    const AttackRefusal refusal = target.myType == CharacterType::PC ? WhyNotPlayer(target, way) : AttackRefusal{};
    if (refusal.Text || !IsOnCastleMap()) return refusal;
    return {WhyNotInSiege(target, way)};
}
} // namespace

// Guards of the two factions skip the table's own answer. A player without a faction differs from
// both, so he can attack either kind; the same holds without an own character.
bool AttackRules::IsFightAble(const _TextData_NPCInfo_New& npc) {
    const bool isJeongpa = npc.Type() == NpcType::GuardOfJeongpa;
    if (!isJeongpa && npc.Type() != NpcType::GuardOfSapa) return npc.IsFightAbleTarget();
    const Ref<PC> own = OwnCharacter();
    return !own || own->partisan_2914K != (isJeongpa ? PCPartisan_2914K::Jeongpa : PCPartisan_2914K::Sapa);
}

// Targets that aren't NPCs count for blows and skills without a further question; only hunting
// looks closer, and only at players.
bool AttackRules::IsOpponent(const Clickable& target, AttackWay way) {
    if (const auto* npc = dynamic_cast<const NPC*>(&target)) return IsOpponentOf(*npc, way);
    return way != AttackWay::Hunt || target.myType != CharacterType::PC || IsHuntedPlayer(target);
}

// The rules for players and sieges speak first, so their more exact message wins over the general
// one for NPCs.
const char* AttackRules::WhyNot(const Clickable& target, AttackWay way) {
    if (const char* refusal = WhyNotTarget(target, way).Text) return refusal;
    const auto* npc = dynamic_cast<const NPC*>(&target);
    return npc && !IsOpponentOf(*npc, way) ? "UI.PlayerControl.ERROR.MSG.8" : nullptr;
}

// Players are checked only for skills that attack, NPCs for any skill. Unlike the other WhyNot,
// this one doesn't ask IsOpponentOf.
AttackRefusal AttackRules::WhyNot(const Clickable& target, const _TextData_SKillInfo_New& skill) {
    const bool isPlayer = target.myType == CharacterType::PC;
    const bool isAttacked = isPlayer ? skill.IsAttackTypeSkill() : dynamic_cast<const NPC*>(&target) != nullptr;
    if (!isAttacked) return {};
    if (const AttackRefusal refusal = WhyNotTarget(target, AttackWay::Skill); refusal.Text) return refusal;
    const auto kind = static_cast<SkillTarget>(skill.iSkill_Target);
    const bool hitsNoPlayer =
        kind == SkillTarget::Passive || kind == SkillTarget::OnlyMyself || kind == SkillTarget::Other_NPC;
    return {isPlayer && hitsNoPlayer ? "UI.SIEGE.ERROR.MSG.23" : nullptr};
}

bool AttackRules::HasOutgrown(const Clickable& target) {
    constexpr int NoBeginner = 3; // the title of those who have outgrown it
    const auto* npc = dynamic_cast<const NPC*>(&target);
    return npc && npc->Index() == FirstDummy && TitlesOfLevels::Reaches(OwnCharacter()->myunghoindex, NoBeginner);
}

bool AttackRules::SparesOwnClan(const Clickable& target) {
    const ClanStanding clan = StandingOfClan(ClanOf(dynamic_cast<const PC*>(&target)));
    const Int3& tile = Game().playerControl->requestedTile;
    return clan == ClanStanding::Own && !Game().PVPTileCheck(tile.X, tile.Y) &&
           !IsOnMap(enum_MapType::LawnesslessDungeon);
}

// Without an own character the answer is yes, and StrikesPlainly then doesn't look at the setting.
bool AttackRules::AlwaysStrikes() {
    const Ref<PC> own = OwnCharacter();
    return !own || own->Job() == PCJob::SwordsMan || own->Job() == PCJob::Archer;
}
bool AttackRules::StrikesPlainly() {
    return AlwaysStrikes() || !Settings::Attack_OnlySkills.IsOn();
}
