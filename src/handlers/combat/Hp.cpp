// Life, energy and shields in points. Monsters' life bars aren't updated here but by the hits, which bring the life in
// per cent; only that of the selected monster is when a debuff hurts it.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "handlers/Receives.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/world/Shared.h"
#include "map/EffectCreater.h"
#include "map/SimpleShaker.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/DataInfoManage.h"
#include "world/field/FieldObjectManage.h"

namespace {
void ShowIfOwn(const Ref<Character>& character) {
    const Ref<PC> own = character->myType == CharacterType::YOU ? character.As<PC>() : nullptr;
    if (!own) return;
    own->SetHp();
    own->SetMp();
    News::Tell(Refresh::Life);
}

// Shows the effect each time when a debuff takes life. Returns the seconds until the damage is shown.
float ShowBeat(const _TextData_BuffInfo& row, uint32_t unique) {
    const std::shared_ptr<BuffInfo> info =
        Game()._DataInfoManage ? Game()._DataInfoManage->GetBuffInfo(row.strBuff_Datainfo) : nullptr;
    if (!info) {
        Log::Error("버프 인포 에셋 오류 : {}", row.strBuff_Datainfo);
        return 0;
    }
    EffectData effect = info->OfLevel(row.iBuff_Level)._TargeteffectData;
    // An effect without an end would run as long as the debuff; such an effect is already there, so this one is short.
    if (effect.ShotEff_LifeTime <= 0) effect.ShotEff_LifeTime = 0.8f;
    if (Game()._EffectCreater) Game()._EffectCreater->MakeEffect(effect, unique);
    return effect.ShotEfff_DelayTime;
}
} // namespace

void CombatPackets::SetHPMP(uint32_t unique, int64_t hp, int64_t mp) {
    const Ref<Character> character = FindCharacter(unique);
    if (!character) return Log::Error("Unknown update HP MP :{}", unique);
    character->currentHP = hp;
    character->currentMP = mp;
    ShowIfOwn(character);
}

void CombatPackets::SetHPMP_Npc(uint32_t unique, int cur) {
    const Ref<Character> character = FindCharacter(unique);
    if (!character) return Log::Error("SetHPMP_Npc :{}", unique);
    character->currentHP = cur;
    ShowIfOwn(character);
}

void CombatPackets::ReceiveUpdateMyHP_MP_PC(const SP_UpdateMyHP_MP_PC& packet) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    if (packet.iType == packet.OfPlayer) return SetHPMP(own->unique, packet.iCurHP, packet.iCurMP);
    const std::shared_ptr<CloneInfo> clone = Game()._Dic_CloneInfo.Get(packet.iType);
    if (!clone) return;
    clone->i32CloneCurHP = packet.iCurHP;
    clone->i32CloneCurMP = packet.iCurMP;
    News::Tell(Refresh::Clones);
}

void CombatPackets::ReceiveUpdateHP_MP_NPC(const SP_UpdateHP_MP_NPC& packet) {
    SetHPMP_Npc(packet.uFieldUnique, packet.iCurHP);
}

void CombatPackets::ReceiveDebuffUpdateHP(const SP_Debuff_UpdateHP& packet) {
    if (!GameMain::Instance) return;
    const uint32_t unique = packet.Ui32_FieldUnique, damage = packet.iDamage;
    const int hp = packet.iCurHP, type = packet.DebuffType;
    if (!TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Contains(type) &&
        !TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Contains(type))
        return Log::Error("SP_Debuff_UpdateHP Error: {} {} {} {} / TextdataNonHasIndex", unique, hp, damage, type);
    Log::Info("SP_Debuff_UpdateHP : {} {} {} {}", unique, hp, damage, type);
    SetHP_By_Debuff(unique, hp, damage, type);
}

void CombatPackets::SetHP_By_Debuff(uint32_t unique, int curHp, uint32_t Damage, int Type) {
    const Ref<Character> character = FindCharacter(unique);
    if (!character) return Log::Error("SetHP_By_Debuff Dosent Had FieldUnique :{}", unique);
    const _TextData_BuffInfo* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(Type);
    const float wait = row ? ShowBeat(*row, unique) : 0;
    if (character->shaker)
        character->shaker->ShakeMe({.Wait = wait, .Tells = SimpleShaker::ReportNumber, .Damage = Damage});
    SetHPMP(unique, curHp, character->currentMP);
    if (Game().playerControl->GetClickedTarget() != character) return;
    if (const Ref<NPC> npc = character.As<NPC>()) npc->SetHPMP(curHp);
}

void CombatPackets::ReceiveShield(const SP_SHEILD_SET& packet) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    own->currentShield = packet.i32Type == packet.Gone ? 0 : packet.i32Sheild;
    own->SetShield();
    News::Tell(Refresh::Life);
}

// The life of a gate or a tower in a siege. Only the older main screen has a bar for it.
static void ReceiveSpecialNpcHpBarUI(const SP_Special_Npc_HpBar_UI& packet) {
    const Ref<CastleTopUICon> bar = CastleTopUICon::OfScreen();
    if (IsShown(bar) && Game().iNowCastleIndex == 0) bar->CastleHPBar(packet.iPer);
}

static const Receives<&CombatPackets::ReceiveUpdateMyHP_MP_PC, &CombatPackets::ReceiveUpdateHP_MP_NPC,
                      &CombatPackets::ReceiveDebuffUpdateHP, &CombatPackets::ReceiveShield, ReceiveSpecialNpcHpBarUI>
    hpMessages;
