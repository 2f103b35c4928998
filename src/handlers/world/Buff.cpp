// Buffs that start or end.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/player/StatChanges.h"
#include "game/records/BuffRecords.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/world/WorldPackets.h"
#include "map/EffectCreater.h"
#include "map/EffectEndEvent.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldSounds.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/DataInfoManage.h"
#include "world/field/FieldObjectManage.h"

namespace {
// How long a buff still lasts, in milliseconds. If it should have ended already, the result is 1: with 0 it would get
// its usual duration, and a negative number would become a huge one.
uint32_t RemainingTime(const _TextData_BuffInfo& row, uint32_t sent) {
    // The table decides what the number means: either a duration, which is passed on unchanged, or
    // the timestamp in seconds at which the buff ends.
    if (!row.HasToldEnd()) return sent;
    // Counted in 64 bits, so that an end in the past becomes negative instead of wrapping. With
    // now at 5000, an end at 5090 gives 90000, and one at 4990 gives -10000, which the clamp turns
    // into 1. The upper bound matters for an end 60 days away: 5184000000 milliseconds don't fit
    // into 32 bits.
    const int64_t rest = (int64_t{sent} - Game().GetTImestampNowRealTime()) * 1000;
    return static_cast<uint32_t>(std::clamp<int64_t>(rest, 1, std::numeric_limits<uint32_t>::max()));
}

// Needs the entry that AddApplyBuff makes in dicApplyBuff, so it must run after it; without an
// entry nothing is shown.
void ShowBuff(const _TextData_BuffInfo& row, const Ref<Character>& character, uint32_t caster) {
    const std::shared_ptr<csBuff_ApplyInfo> applied = character->dicApplyBuff.Get(row.iBuff_Index);
    if (!applied) return;
    // A buff that is applied again gives its old effect back first, or two would be seen and the
    // older one could no longer be ended. The pointer is cleared because the new effect may come
    // later or, without an asset, not at all.
    if (applied->objEffect) applied->objEffect->CharPoolEffect("DicAddApplyBuff");
    applied->objEffect = nullptr;
    const std::shared_ptr<BuffInfo> info = Game()._DataInfoManage->GetBuffInfo(row.strBuff_Datainfo);
    if (!info) return Log::Error("버프 인포 에셋 오류 : {}", row.strBuff_Datainfo);
    const BuffInfo::Look& look = info->OfLevel(row.iBuff_Level);
    const uint32_t unique = character->unique;
    const Ref<EffectCreater> effects = Game()._EffectCreater;
    // A copy, because its delay is changed below and the look belongs to the shared asset.
    TargetEffectData lasting = look._TargeteffectData;
    // A buff that began before it came into view skips the shake, the starting effect and the
    // extra delay; just its lasting effect is made.
    if (caster != SP_BUFF_APPEAR::BeganBefore) {
        lasting.ShotEfff_DelayTime += lasting.TargetEfff_DelayTime_After_EffectOn;
        // The screen shakes only for the player who cast the buff himself.
        if (look._IsShake && Game().networkProcess->CheckMyUnique(caster) && Game().SkillManage_)
            Game().SkillManage_->SkillShake(look._ShakeDelay, look._ShakeRange);
        if (effects) effects->MakeEffect(look._effectData, unique);
    }
    if (effects)
        effects->MakeEffect(lasting, unique, [applied](const Ref<SceneObject>& made) {
            const Ref<EffectEndEvent> effect = made->GetComponent<EffectEndEvent>();
            if (!effect) return;
            if (applied->_IsActive)
                applied->objEffect = effect;
            else // the buff has ended before its effect was made
                effect->CharPoolEffect("BuffEffectObjAdd");
        });
    if (row.iBuff_RealIndex == KnownBuff::GuardingAura) PlaySoundOf(*character, "EFF_Sound_Buff");
}

void NoteForStats(uint32_t unique, bool hasEnded) {
    // Buffs of other characters don't touch the own stats, so they are ignored here.
    if (const Ref<PC> own = OwnCharacter(); own && own->unique == unique) StatChanges::EffectChanged(hasEnded);
}
} // namespace

void WorldPackets::ReceiveBuffAppear(const SP_BUFF_APPEAR& packet) {
    const _TextData_BuffInfo* row =
        TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(packet.iBuffIndex);
    if (!row) return Log::Error("GameMain AddApplyBuff Error : NoneHasData {}", packet.iBuffIndex);
    FieldObjectManage& field = *Game()._FieldObjectManage;
    // Comes first, because ShowBuff looks for the entry made here. The remaining time is already
    // in milliseconds at this point.
    field.AddApplyBuff(packet.iBuffIndex, packet.uFieldUnique, RemainingTime(*row, packet.uRemainTime));
    NoteForStats(packet.uFieldUnique, false);
    const Ref<Character> character = field.liveFieldDic.Get(packet.uFieldUnique).As<Character>();
    // Without a character in the field there is nothing to show, but the buff and the stats have
    // been handled by now.
    if (!character) return;
    ShowBuff(*row, character, packet.dwCasterFieldUnique);
    if (row->_e_StateModifiers == e_StateModifiers::Stun)
        character->AddBuffTask(std::make_shared<CharChangeTask_BuffAppear>(character->unique, row->iBuff_Index));
}

void WorldPackets::ReceiveBuffOff(const SP_BUFF_OFF& packet) {
    // The buff is removed before the stats are told that one has ended.
    ApplyBuffOff(packet.iBuffIndex, packet.uFieldUnique);
    NoteForStats(packet.uFieldUnique, true);
}

void WorldPackets::ApplyBuffOff(int sid, uint32_t target) {
    Game()._FieldObjectManage->RemeveApplyBuff(sid, target);
}

void WorldPackets::ReceiveNpcBuff(const SP_Npc_Buff& packet) {
    if (packet.iResult != 0) return;
    const _TextData_NPCInfo_New* npc = TextDataHolder::GetTextData_NPCInfo().Find(packet.iNpcID);
    // For such an NPC, iNPC_FunctionVar is read as the index of an item, whose row gives the
    // effect and the duration of the buff. If the NPC or the item is unknown, nothing happens.
    const _TextData_ItemInfo_New* item =
        npc ? TextDataHolder::GetTextData_ItemInfo().Find(npc->iNPC_FunctionVar) : nullptr;
    const Ref<PC> own = OwnCharacter();
    if (!item || !own) return;
    // The text "0" means that the item has no effect to show; the buff is applied all the same.
    if (item->strItem_Prefab != "0") Game().GiveEffect(own, item->strItem_Prefab, own->Object().Position());
    Game().AddApplyItemBuff(item->iItem_Index, static_cast<uint32_t>(item->iItem_DurationTime));
}

static const Receives<&WorldPackets::ReceiveBuffAppear, &WorldPackets::ReceiveBuffOff, &WorldPackets::ReceiveNpcBuff>
    buffMessages;
