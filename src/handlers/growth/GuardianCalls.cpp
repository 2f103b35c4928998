// Players call guardians and transform. For the own character, also the remaining times and the locked places.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/TimeConvert.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/chat/TellInChat.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Follows who has called a guardian or transformed, in two parts. For the own character, answers
// to requests set the shown guardian or form and remember the last one used, while time messages
// set the start and end in PlayData and clear the shown one when the index is 0. For players in
// the field, the appear and disappear messages change the characters directly and touch none of
// those records. Changes to the own state are followed by News, so that windows can refresh.
void TakeOffTransform() {
    const Ref<PC> own = OwnCharacter();
    if (own) own->transformInfo->iTransformID = 0;
}

// Starts the given time now.
template <typename Applied>
void StartTime(Applied& applied, uint32_t milliseconds) {
    const float seconds = static_cast<float>(milliseconds) / _TextData_BuffInfo::S_F_Tick;
    // The clock is read once and the start is worked out back from the end, so the two lie exactly
    // the given time apart. At clock 100 with 30 seconds, the end is 130 and the start 100.
    applied._fEndTime = TimeConvert::realtimeSinceStartup_FromUnixEpoch() + seconds;
    applied._fStartTime = applied._fEndTime - seconds;
}

// Tells the player that the time is up. If it ends early, he has ended it himself and isn't told.
template <typename Applied>
void TellIfTimeIsUp(Applied& applied, const std::string& key, const std::string& name) {
    constexpr float Beside = 2; // in seconds: the message can come this much before the end
    // Looks at the old end time, so it must run before a new time is started. With 1.5 seconds
    // left the player is told, with 40 he isn't.
    if (applied.SecondsLeft() > Beside) return;
    const std::string words = GameMain::GetTranslationFile(key, "<NAME>", name);
    GameScreen::Toast(words);
    TellInChat(enum_ChatType::System, words); // also in the chat, in case the player isn't looking
}

// How long the transformation lasts; index 0: it has ended.
void TakeTransformTime(int index, uint32_t milliseconds) {
    const auto& applied = Game()._PlayData->TransformInfo;
    const auto& all = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo;
    // Looked up before the index is overwritten, because the name of the ended transformation is
    // needed for the message below.
    const auto* last = all.Get(applied->_i32TransformIndex);
    applied->_i32TransformIndex = index;
    // A running transformation only gets its time here. Its form on the character is set by
    // ReceiveSinsuSummon.
    if (index != 0) return StartTime(*applied, milliseconds);
    // Null if none was noted before, so a repeated 0 brings no second message.
    if (last) TellIfTimeIsUp(*applied, "UI.TRANSFORM.TIME_UP", last->GetName());
    TakeOffTransform();
}
// The same for the guardian that he has called.
void TakeGuardianTime(int index, uint32_t milliseconds) {
    const auto& applied = Game()._PlayData->SinsuInfo;
    // Read before the index changes, for the same reason as with transformations.
    const auto* last = GuardianTable().m_dicTextData_SinSuInfo.Get(applied->_i32SinsuIndex);
    applied->_i32SinsuIndex = index;
    if (index != 0) return StartTime(*applied, milliseconds);
    if (last) TellIfTimeIsUp(*applied, "UI.SINSU.TIME_UP", last->GetName());
    if (const Ref<PC> own = OwnCharacter()) own->Arr_SummonSinSu[0].iSinSuID = 0;
}
} // namespace

void GrowthPackets::ReceiveSinsuSelect(const SP_SINSUSELECT& packet) {
    // Released before the result is looked at, so that a refusal doesn't leave the lock on.
    Game()._SuhoLock = false;
    const int guardian = packet._i32UseSinsuId;
    if (!TellIfRefused(packet._i32Result)) {
        if (const Ref<PC> own = OwnCharacter()) {
            // 0 sends the guardian away. _LastSuho then keeps the one called before, and the
            // automatic play is told to let go.
            if (guardian != 0)
                Game()._PlayData->_LastSuho = guardian;
            else if (const auto automatic = Game().AutoManager_)
                automatic->SuhoAutoRelease();
            // A number that the table doesn't know is shown as no guardian.
            own->Arr_SummonSinSu[0].iSinSuID =
                GuardianTable().m_dicTextData_Each_SinSuInfo.Contains(guardian) ? guardian : 0;
        } else {
            Log::Info("SINSUSELECT - MyPcNull");
        }
    }
    // Outside the test above, so the page hears of refusals too.
    if (const auto slots = PartOf<Control_SuhoGrow_Select>(enum_UICon::UICon_Suho))
        slots->SaveDataResult(packet._i32Result);
    News::Tell(Refresh::Guardians);
}

void GrowthPackets::ReceiveSinsuSoket(const SP_SINSUSOKET& packet) {
    TellIfRefused(packet._i32Result); // even a refused request brings the present state
    GameMain& game = Game();
    game.listSinSu_SoketLevel = {packet._i32ArrLevel.begin(), packet._i32ArrLevel.end()};
    game.listSinSu_Soket = {packet._i32ArrSinsuId.begin(), packet._i32ArrSinsuId.end()};
    auto& open = game.dicSinSu_SoketHoldData;
    open.Clear();
    // Both lists are created even if no place falls into one of them, so open[place] below finds
    // its entry.
    for (SinsuType kind : {SinsuType::ShowType, SinsuType::NoneShowType}) open.Add(kind, {});
    for (int i = 0; i < packet._i32ArrLevel.Count(); ++i) {
        // The first MainGuardians places go to ShowType and the rest to NoneShowType, each list in
        // the order of the message.
        const SinsuType place = i < Limits::MainGuardians ? SinsuType::ShowType : SinsuType::NoneShowType;
        // The flag is true where the level is 0: levels {3, 0} give false, true.
        open[place].Add(packet._i32ArrLevel[i] == 0);
    }
    if (const auto slots = PartOf<Control_SuhoGrow_Select>(enum_UICon::UICon_Suho)) slots->SlotsChanged();
}

void GrowthPackets::ReceiveSinsuSummon(const SP_SinSu_Summon& packet) {
    // As with guardians, a refused request must release the lock too.
    Game()._TransformLock = false;
    if (TellIfRefused(packet.iResult)) return;
    if (packet.iType == SpiritCall::TurnBack) {
        TakeOffTransform();
        if (const auto automatic = Game().AutoManager_) automatic->TransformAutoRelease();
    } else if (packet.iType == SpiritCall::TurnInto) {
        const Ref<PC> own = OwnCharacter();
        // The character may be absent. The last transformation is remembered even then.
        if (own) own->transformInfo->iTransformID = packet.iSelectSinSuID;
        Game()._PlayData->_LastTransform = packet.iSelectSinSuID;
    }
    News::Tell(Refresh::Transforms);
    Game().AllBuffCheck();
}

void GrowthPackets::ReceiveSinSuBuff(const SP_UI_TIME_SETTING& packet) {
    // Every type other than OfTransform is taken as the guardian's time.
    if (packet._i32Type == packet.OfTransform) {
        TakeTransformTime(packet._i32Index, packet._dwTime);
        News::Tell(Refresh::Transforms);
    } else {
        TakeGuardianTime(packet._i32Index, packet._dwTime);
        News::Tell(Refresh::Guardians);
    }
    Game().AllBuffCheck();
}

// --- All players in the field

void GrowthPackets::ReceiveSinSuAppear(const SP_SinSu_Appear& packet) {
    // Other kinds are ignored here. Guardians in the field are shown by ReceiveSinSuAppearNew.
    if (packet.iType != SpiritKind::Transform) return;
    Game()._FieldObjectManage->CharTransform(
        packet.dwOwnerFieldunique,
        {.Form = packet.iSinSuID, .Skin = packet.i32AvatarSkinIndex, .Awakening = packet.i32AvatarSkinAwake});
}

void GrowthPackets::ReceiveSinSuAppearNew(const SP_SinSu_Appear_New& packet) {
    // Null if the owner isn't in the field or isn't a PC. The log then gives his number instead of
    // a name, and nothing is shown.
    const Ref<PC> owner = FindCharacter(packet.dwOwnerFieldunique).As<PC>();
    Log::Info("SP_SinSu_Appear_New  : {} / {} / {}",
              owner ? owner->GetName() : std::to_string(packet.dwOwnerFieldunique), packet.iRealIndex,
              packet.iSkinIndex);
    if (owner) owner->ShowGuardian(packet.iRealIndex, packet.iSkinIndex, packet.iSkinAwake);
}

void GrowthPackets::ReceiveSinSuDisAppear(const SP_SinSu_DisAppear& packet) {
    if (packet.iType == SpiritKind::Transform) {
        // The field gets the owner's number and the index of his original look, so the character
        // isn't looked up here as it is for guardians.
        Game()._FieldObjectManage->RevertCharTransform(packet.dwOwnerFieldunique, packet.iOriginPcindex);
    } else if (packet.iType == SpiritKind::Guardian) {
        if (const Ref<PC> owner = FindCharacter(packet.dwOwnerFieldunique).As<PC>()) owner->ClearSetSummonSinSu();
    }
}

static const Receives<&GrowthPackets::ReceiveSinsuSelect, &GrowthPackets::ReceiveSinsuSoket,
                      &GrowthPackets::ReceiveSinsuSummon, &GrowthPackets::ReceiveSinSuBuff,
                      &GrowthPackets::ReceiveSinSuAppear, &GrowthPackets::ReceiveSinSuAppearNew,
                      &GrowthPackets::ReceiveSinSuDisAppear>
    guardianCallsMessages;
