// Awakenings of players: their look, which also tells their title, and how long the own character can still stay
// awakened.
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/PlayerTitle.h"
#include "world/field/FieldObjectManage.h"

// Keeps the time records of the own character's awakenings and applies the awakened look to
// players in view. In a record, a start of 0 means that its time isn't running; any other value is
// the timestamp from which the remaining time counts. ReceiveAwakeTrans passes accepted changes to
// KeepAwakening, which lets at most one record run after a beginning, and ReceiveAwakeTimeUpdate
// corrects the amounts in between. ReceiveAwakeAppear changes the character itself and starts the
// own record if nothing has started it yet.
static void KeepAwakening(const SP_Awake_Trans& packet, int awakening) {
    auto& times = Game().Dic_Awakening_RemainTime;
    str_AwakeRemainTime& time = times.Ensure(awakening);
    if (packet._i32type == packet.Began) {
        const uint32_t now = Game().GetTImestampNowRealTime();
        // Stops every record, including the one that begins now, so its own start has to be
        // written after this loop.
        for (auto& [key, other] : times) other._fStartRemainUse = 0;
        time._fStartRemainUse = now;
        // The common wait counts from the beginning, not from the end: begun at 1000 with a wait
        // of 30, it is over at 1030.
        Game().fRealTimeStamp_AwakeCool = now + TextDataHolder::GetTextData_Define()._i32_Awake_Common_CoolTime;
    } else if (packet._i32type == packet.Ended) {
        time._fStartRemainUse = 0;
    }
    // The amounts are taken over for any type of message, also when the awakening neither began
    // nor ended.
    time._i32Second_MaxUseAbleSecond = packet._i32Origin_Total_UseableTime;
    time._i32RemainSecond = packet._RemainTime;
    if (MainScreen()) MainScreen()->OnAwakeSuccess(packet._i32type == packet.Began ? awakening : 0);
}
void WorldPackets::ReceiveAwakeTrans(const SP_Awake_Trans& packet) {
    const int index = packet._i32Awake;
    // A refusal or index 0 leaves the records alone but still refreshes the job effect below. An
    // index without a table row returns before that.
    if (!TellIfRefused(packet._i32Result) && index != 0) {
        const _TextData_AwakeTrans* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(index);
        if (!row) return; // an awakening that the table doesn't know
        KeepAwakening(packet, row->_i32HighGroup);
    }
    if (MainScreen()) MainScreen()->SetCurSelectJobEff();
}

void WorldPackets::ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& packet) {
    str_AwakeRemainTime& time = Game().Dic_Awakening_RemainTime.Ensure(packet._i32Job);
    // The amount sent holds from this moment, so a running record starts again now. Begun at 1000
    // with 100 left, it gets 60 at 1040; with the old start, those 40 seconds would be subtracted
    // twice. A stopped record keeps its 0 and doesn't start to run.
    if (time._fStartRemainUse != 0) time._fStartRemainUse = Game().GetTImestampNowRealTime();
    time._i32RemainSecond = packet._i32RemainTime;
    time._i32Second_MaxUseAbleSecond = packet._i32Origin_Total_UseableTime;
}

void WorldPackets::ReceiveAwakeAppear(const SP_AWAKE_APPEAR& packet) {
    const uint32_t unique = packet._dwOwnerFieldunique;
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) return Log::Info("SP_AWAKE_APPEAR 없는 유니크  : {}", unique);
    // The four packed words go into a PC_Info_New so that its own functions can read them. They
    // must all be filled before the index, the model and the origin are asked for.
    PC_Info_New look;
    look.dwDetail = packet._dwDetail1;
    look.dwDetail2 = packet._dwDetail2;
    look.dwDetail3 = packet._dwDetail3;
    look.dwDetail4 = packet._dwDetail4;
    const int index = static_cast<int>(look.GetValue_Bit(PC_Info_New_Bit_Value::AwakeTransIndex));
    const _TextData_AwakeTrans* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(index);
    // Index 0 is valid and means that the player isn't awakened, so a missing row is an error only
    // for other indexes.
    if (index != 0 && !row)
        return Log::Error("SP_AWAKE_APPEAR_Process 클라이언트 문서에 없는 AwakeTransIndex 받음 : {}", index);
    const Ref<PC> player = object.As<PC>();
    if (!player) return Log::Info("SP_AWAKE_APPEAR PC아닌 유니크  : {}", unique);
    const int model = Game().FindPcIndex(look);
    const bool isWhole = look.GetValue_Bit(PC_Info_New_Bit_Value::AwakeTransPageAll_Open) != 0;
    // The values are stored on the player before CharTransform_Awake changes the look; with index
    // 0 they are reset the same way.
    player->transformInfo->i32AwakeTransIndex = index;
    player->transformInfo->i32AwakeTransPCIndex = model;
    player->transformInfo->i32AwakeTransPageEnd = isWhole;
    player->pcorignIndex = look.GetOriginPCIndex();
    SetTitle(*player, PersonDetail::Title.In(look.dwDetail));
    player->CharTransform_Awake(index != 0, index, isWhole, unique, model);
    if (!row || player->myType != CharacterType::YOU) return;
    // The awakening had begun before the sign-in, so its start isn't known.
    uint32_t& start = Game().Dic_Awakening_RemainTime.Ensure(row->_i32HighGroup)._fStartRemainUse;
    // A record that already runs keeps its start, so a repeated message doesn't give the time
    // back.
    if (start == 0) start = Game().GetTImestampNowRealTime();
}

static const Receives<&WorldPackets::ReceiveAwakeTrans, &WorldPackets::ReceiveAwakeTimeUpdate,
                      &WorldPackets::ReceiveAwakeAppear>
    awakenedMessages;
