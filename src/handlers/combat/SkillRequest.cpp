// Whether the own character can use a skill now, so that the player learns the reason at once, and the request for it.
#include "handlers/combat/CombatPackets.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/SiegeRules.h"
#include "game/rules/TargetRules.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Players may be fought in places made for it; a murderer everywhere.
bool MayFight(const PC& target) {
    // The limit is inclusive: a tendecy of 7 passes at once, while 6 still depends on the place.
    constexpr int Murderer = 7;
    if (target.tendecy >= Murderer) return true;
    const InnerMapInfo* place = CurrentInnerMap();
    // Without an inner map the decision falls to the tile check below.
    if (place && place->PVP != enum_PVP::SafeGround) return true;
    // This is the tile of the own character's control, so his place counts here and not the
    // target's.
    const Int3& tile = Game().playerControl->requestedTile;
    return Game().PVPTileCheck(tile.X, tile.Y);
}
} // namespace

// Runs the checks in order and stops at the first that fails. NeedMsg and bUserClick each govern
// the toasts of different refusals, so a caller can hear of one kind and not of the other.
bool CombatPackets::CheckCanUseSkill(bool NeedMsg, int skillindex, bool bUserClick, int SkillLevel) {
    GameMain& game = Game();
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(skillindex, SkillLevel);
    // If the table has no row for the asked level, the row that HeldSkills gives is used instead.
    if (!row) row = HeldSkills::RaisedRow(skillindex);
    if (!row) return false;
    const Ref<Clickable> target =
        TargetRules::GetSkillTarget_New(game.playerControl->GetClickedTarget(), *row, bUserClick);
    if (!target) return false;
    PC& own = *game._FieldObjectManage->GetMyPC();
    const Ref<NPC> npc = target.As<NPC>();
    const Ref<PC> player = target.As<PC>();

    // A refused attack skill must not stay reserved.
    const auto refuse = [&](bool show, const char* key) {
        // Runs even if show is false; show governs the toast alone.
        SkillUseFaild(skillindex);
        if (show) GameScreen::Toast(GameMain::GetTranslationFile(key));
        return false;
    };
    // The result of refuse is dropped here because OnAttackTryFailed still has to be called before
    // returning.
    if (own.myunghoindex >= 3 && npc && npc->Index() == 1) {
        refuse(bUserClick, "SYSTEM.CANT.USE.BASIC.TRANINGWOOD");
        own.OnAttackTryFailed(fmt::format(
            "AttackTryFailed : GameMain.instance._FieldObjectManage.GetMyPC().IsCanAttack() {}", own.IsCanAttack()));
        return false;
    }
    if (!row->CheckJob(own.job)) return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.2");
    // A mode skill whose buff is already on skips the mana check. With 20 mana and a need of 50 it
    // can't be switched on, but it can be used again while its buff lasts.
    const bool endsMode =
        TextData_SKillInfo::IsFighterOrGunnerModeSkill(skillindex) && own.dicApplyBuff.Contains(row->BuffInfo_Index);
    if (!endsMode && own.currentMP < row->NeedMP()) return refuse(NeedMsg, "SYSTEM.ERROR.SKILL.NEED_MANA");
    if (game.playerControl->IsStun()) return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.4");
    if (!game.CheckInvenWeight(0) || !game.CheckInvenCnt()) return refuse(NeedMsg, "SYSTEM.RETRY.REDUCE.WEIGHT");

    // Other skills aimed at players, such as those that don't attack, skip this whole block and go
    // on to the check of the own state.
    if (target->myType == CharacterType::PC && row->IsAttackTypeSkill()) {
        // An empty string means no objection; otherwise it is the key of the message. The string
        // lives until the end of the if, so the pointer handed to refuse stays valid.
        if (const std::string refusal = TargetRules::WhyNotFight(*target); !refusal.empty())
            return refuse(NeedMsg, refusal.c_str());
        // The checks below dereference player, so a target that calls itself a PC but isn't one
        // must end here.
        if (!player) return refuse(false, "");
        // Within safe ground, a tile whose type contains "PVP" is an exception and goes on to the
        // next checks.
        if (CurrentGround() == enum_PVP::SafeGround && game.GetCurrentTileType().find("PVP") == std::string::npos) {
            if (NeedMsg) // automatic skills try again and again
                GameScreen::Toast(GameMain::GetAutoTranslate("NetworkProcess.CheckCanUseSkill.184.64",
                                                             "안전지대에서는 공격 및 디버프 스킬 사용이 불가합니다."));
            return false;
        }
        if (!MayFight(*player)) return refuse(NeedMsg, "SYSTEM.NOT.PVPAREA");
        if (IsOnCastleMap() && (player->isCastleOutSide || player->isOurSide))
            return refuse(bUserClick, "UI.SIEGE.ERROR.MSG.22");
        if (row->iSkill_Target == 0 || row->iSkill_Target == 2 || row->iSkill_Target == 6)
            return refuse(NeedMsg, "UI.SIEGE.ERROR.MSG.23");
    } else if (npc && IsOnCastleMap()) {
        if (const std::string refusal = SiegeRules::WhyNotStrike(*npc); !refusal.empty())
            return refuse(bUserClick, refusal.c_str());
    }
    // Zero means free to act. The reason number goes to the log, while the player sees the same
    // text as for a stun.
    if (const int reason = own.IsCanUseSkill(); reason != 0) {
        Log::Info("PC CanNot Use Skill{}", reason);
        return refuse(NeedMsg, "SYSTEM.MUGONG.ERROR.MSG.4");
    }
    return true;
}

// Clears the reserved attack skill without comparing it with TryedIndex. A skill that isn't an
// attack leaves the reservation in place.
void CombatPackets::SkillUseFaild(int TryedIndex) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(TryedIndex, -1);
    if (row && row->IsAttackTypeSkill()) Game().i32_ToBeUsedAtkSID = 0;
}

// The target must not be null, as its id is read unchecked. The check picks its own target from
// the clicked one, whereas the packet names the one passed in.
bool CombatPackets::SendSkill(const Ref<Clickable>& target, int skillindex, int skillLevel) {
    // With bUserClick false, refusals tied to a click, such as those on castle maps, show no
    // toast.
    if (!CheckCanUseSkill(true, skillindex, false, skillLevel)) return false;
    if (Game()._FieldObjectManage->GetMyPC()->IsHorse()) {
        GameScreen::Toast(
            GameMain::GetAutoTranslate("NetworkProcess.SendSkill.50.60", "말을 타고 사용할 수 없습니다."));
        return false;
    }
    // The level isn't part of what is filled in here; it served the check alone.
    CP_Skill packet;
    packet.iSkillIndex = static_cast<uint32_t>(skillindex);
    packet.dwFieldUnique = target->unique;
    Log::Info("CM_SKILL : {} / {} / {} / {} / {}", skillindex, target->unique, target->finaltilexy.X,
              target->finaltilexy.Y, Clock::GameTime());
    Game().networkMain->SendPacket(packet);
    // True means that the request was sent, not that the server has granted it.
    return true;
}
