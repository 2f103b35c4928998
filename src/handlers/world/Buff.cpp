// Buffs and awakenings come and go.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/player/StatChanges.h"
#include "game/records/BuffRecords.h"
#include "game/records/Growth.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/world/WorldPackets.h"
#include "map/EffectCreater.h"
#include "map/EffectEndEvent.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/CharacterTask.h"
#include "world/FieldSounds.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/DataInfoManage.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int SoundingBuff = 201;

// How long a buff still lasts, in milliseconds. One whose end has passed lasts the shortest time: 0 would stand for the
// usual duration, and a negative rest for weeks.
uint32_t RemainingTime(const _TextData_BuffInfo& row, uint32_t sent) {
    constexpr int TellsEnd = 1;
    if (row.iDurationType != TellsEnd) return sent;
    const int64_t rest = (int64_t{sent} - Game().GetTImestampNowRealTime()) * 1000;
    return static_cast<uint32_t>(std::clamp<int64_t>(rest, 1, std::numeric_limits<uint32_t>::max()));
}

void ShowBuff(const _TextData_BuffInfo& row, const Ref<Character>& character, uint32_t caster) {
    const std::shared_ptr<csBuff_ApplyInfo> applied = character->dicApplyBuff.Get(row.iBuff_Index);
    if (!applied) return;
    if (applied->objEffect) applied->objEffect->CharPoolEffect("DicAddApplyBuff");
    applied->objEffect = nullptr;
    const std::shared_ptr<BuffInfo> info = Game()._DataInfoManage->GetBuffInfo(row.strBuff_Datainfo);
    if (!info) return Log::Error("버프 인포 에셋 오류 : {}", row.strBuff_Datainfo);
    const BuffInfo::Look& look = info->OfLevel(row.iBuff_Level);
    const uint32_t unique = character->unique;
    const Ref<EffectCreater> effects = Game()._EffectCreater;
    if (caster != 0) {
        if (look._IsShake && Game().networkProcess->CheckMyUnique(caster) && Game().SkillManage_)
            Game().SkillManage_->SkillShake(look._ShakeDelay, look._ShakeRange);
        if (effects) effects->MakeEffect({}, look._effectData, 0, unique, unique, 0, 0);
    }
    if (effects)
        effects->MakeEffect(
            [applied](const Ref<SceneObject>& made) {
                const Ref<EffectEndEvent> effect = made ? made->GetComponent<EffectEndEvent>() : nullptr;
                if (!effect) return;
                if (applied->_IsActive)
                    applied->objEffect = effect;
                else // it came too late
                    effect->CharPoolEffect("BuffEffectObjAdd");
            },
            look._TargeteffectData, 0, unique, unique, 0, 0);
    if (row.iBuff_RealIndex == SoundingBuff) PlaySoundOf(*character, "EFF_Sound_Buff");
}

void NoteForStats(uint32_t unique, bool hasEnded) {
    if (const Ref<PC> own = OwnCharacter(); own && own->unique == unique) StatChanges::EffectChanged(hasEnded);
}
} // namespace

void WorldPackets::ReceiveBuffAppear(const SP_BUFF_APPEAR& packet) {
    const _TextData_BuffInfo* row =
        TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(packet.iBuffIndex);
    if (!row) return Log::Error("GameMain AddApplyBuff Error : NoneHasData {}", packet.iBuffIndex);
    FieldObjectManage& field = *Game()._FieldObjectManage;
    field.AddApplyBuff(packet.iBuffIndex, packet.uFieldUnique, RemainingTime(*row, packet.uRemainTime));
    NoteForStats(packet.uFieldUnique, false);
    const Ref<Character> character = field.liveFieldDic.Get(packet.uFieldUnique).As<Character>();
    if (!character) return;
    character->UpdateStateModifiersList();
    ShowBuff(*row, character, packet.dwCasterFieldUnique);
    if (row->_e_StateModifiers == e_StateModifiers::Stun)
        character->AddBuffTask(std::make_shared<CharChangeTask_BuffAppear>(character->unique, row->iBuff_Index));
    PlayerUpdate_Bybuff(character->unique, ToInt(row->_e_StateModifiers));
}

void WorldPackets::ReceiveBuffOff(const SP_BUFF_OFF& packet) {
    ApplyBuffOff(packet.iBuffIndex, packet.uFieldUnique);
    NoteForStats(packet.uFieldUnique, true);
}

void WorldPackets::ApplyBuffOff(int sid, uint32_t target) {
    Game()._FieldObjectManage->RemeveApplyBuff(sid, target);
}

// What a state that came or went means for the player.
void WorldPackets::PlayerUpdate_Bybuff(uint32_t unique, int debuff) {
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) return;
    const Ref<Character> character = object.As<Character>();
    if (!character)
        return Log::Error("NetworkProcess - Debuff_UI_Update Error : Unique Clickable Is Not Character : {}", unique);
    const auto state = static_cast<e_StateModifiers>(debuff);
    if (state != e_StateModifiers::None && state != e_StateModifiers::End) character->DebuffProces(state);
}

void WorldPackets::ReceiveNpcBuff(const SP_Npc_Buff& packet) {
    if (packet.iResult != 0) return;
    const _TextData_NPCInfo_New* npc = TextDataHolder::GetTextData_NPCInfo().Find(packet.iNpcID);
    const _TextData_ItemInfo_New* item =
        npc ? TextDataHolder::GetTextData_ItemInfo().Find(npc->iNPC_FunctionVar) : nullptr;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!item || !own) return;
    if (item->strItem_Prefab != "0")
        if (Ref<EffectEndEvent> effect = Game().OutPoolEffect(own, item->strItem_Prefab, own->Object().Position(), {},
                                                              Vector3::One, true, SKILL_EFFECT_POS::BOTTOM))
            own->LinkEffect(effect, SKILL_EFFECT_POS::BOTTOM);
    Game().AddApplyItemBuff(item->iItem_Index, static_cast<uint32_t>(item->iItem_DurationTime));
}

// --- Awakening

void WorldPackets::ReceiveAwakeTrans(const SP_Awake_Trans& packet) {
    const _TextData_AwakeTrans* row =
        TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(packet._i32Awake);
    if (packet._i32Result != 0) {
        TellRefusal(packet._i32Result);
    } else if (!row) {
        if (packet._i32Awake != 0) return;
    } else {
        enum { Ended, Began };
        str_AwakeRemainTime& time = Game().Dic_Awakening_RemainTime.Ensure(row->_i32HighGroup);
        if (packet._i32type == Began) {
            const uint32_t now = Game().GetTImestampNowRealTime();
            for (auto& [job, other] : Game().Dic_Awakening_RemainTime) other._fStartRemainUse = 0;
            time._fStartRemainUse = now;
            str_AwakeRemainTime::fRealTimeStamp_AwakeCool =
                now + TextDataHolder::GetTextData_Define()._i32_Awake_Common_CoolTime;
        } else if (packet._i32type == Ended)
            time._fStartRemainUse = 0;
        time._i32Second_MaxUseAbleSecond = packet._i32Origin_Total_UseableTime;
        time._i32RemainSecond = packet._RemainTime;
        if (MainScreen()) MainScreen()->OnAwakeSuccess(packet._i32type == Began ? row->_i32HighGroup : 0);
    }
    if (MainScreen()) MainScreen()->SetCurSelectJobEff();
}

void WorldPackets::ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& packet) {
    str_AwakeRemainTime& time = Game().Dic_Awakening_RemainTime.Ensure(packet._i32Job);
    if (time._fStartRemainUse != 0) time._fStartRemainUse = Game().GetTImestampNowRealTime();
    time._i32RemainSecond = packet._i32RemainTime;
    time._i32Second_MaxUseAbleSecond = packet._i32Origin_Total_UseableTime;
}

void WorldPackets::ReceiveAwakeAppear(const SP_AWAKE_APPEAR& packet) {
    const uint32_t unique = packet._dwOwnerFieldunique;
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) return Log::Info("SP_AWAKE_APPEAR 없는 유니크  : {}", unique);
    PC_Info_New look;
    look.dwDetail = packet._dwDetail1;
    look.dwDetail2 = packet._dwDetail2;
    look.dwDetail3 = packet._dwDetail3;
    look.dwDetail4 = packet._dwDetail4;
    const int index = static_cast<int>(look.GetValue_Bit(PC_Info_New_Bit_Value::AwakeTransIndex));
    const _TextData_AwakeTrans* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(index);
    if (index != 0 && !row)
        return Log::Error("SP_AWAKE_APPEAR_Process 클라이언트 문서에 없는 AwakeTransIndex 받음 : {}", index);
    const Ref<PC> player = object.As<PC>();
    if (!player) return Log::Info("SP_AWAKE_APPEAR PC아닌 유니크  : {}", unique);
    const int model = Game().FindPcIndex(look);
    const bool isWhole = look.GetValue_Bit(PC_Info_New_Bit_Value::AwakeTransPageAll_Open) != 0;
    if (!player->transformInfo) player->transformInfo = std::make_shared<TransformInfo>();
    player->transformInfo->i32AwakeTransIndex = index;
    player->transformInfo->i32AwakeTransPCIndex = model;
    player->transformInfo->i32AwakeTransPageEnd = isWhole;
    player->pcorignIndex = look.GetOriginPCIndex();
    player->CharTransform_Awake(index != 0, index, isWhole, unique, model);
    if (!row || player->myType != CharacterType::YOU) return;
    // It has begun before the player signed in.
    uint32_t& start = Game().Dic_Awakening_RemainTime.Ensure(row->_i32HighGroup)._fStartRemainUse;
    if (start == 0) start = Game().GetTImestampNowRealTime();
}

static const Receives<&WorldPackets::ReceiveBuffAppear, &WorldPackets::ReceiveBuffOff, &WorldPackets::ReceiveNpcBuff,
                      &WorldPackets::ReceiveAwakeTrans, &WorldPackets::ReceiveAwakeTimeUpdate,
                      &WorldPackets::ReceiveAwakeAppear>
    buffMessages;
