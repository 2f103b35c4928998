// Options that the player engraves into guardians and transformations. New ones count at once; if he discards them, the
// ones before come back.
#include "handlers/growth/GrowthPackets.h"

#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/growth/guardians/DivineNature.h"
#include "ui/growth/guardians/NatureAnswers.h"

namespace {
// Takes the server's answers about engraved options and passes them on to the guardians and
// transformations that the player holds. A roll goes through two messages that share the one
// record _SinsungSaveData: the first notes the new lines and the ones before and applies the new
// ones, the second empties the record and either applies the confirmed lines or puts the earlier
// ones back. An avatar engraving is a single message with no waiting state, and its number is
// written straight into the held entry.
bool IsInTable(enum_SinsungType kind, int index) {
    if (kind == enum_SinsungType::Sinsu) return GuardianTable().m_dicTextData_SinSuInfo.Contains(index);
    return kind == enum_SinsungType::Transform &&
           TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Contains(index);
}
} // namespace

void GrowthPackets::ReceiveSinSungBuyeo(const SP_SinSung_Buyeo& packet) {
    const int index = packet.iSinsuIndex;
    const enum_SinsungType kind = NatureRoll::KindIn(packet.iType);
    // Both tests come before anything is stored, so a refused roll, or an index that the tables
    // don't hold, leaves the waiting record untouched.
    if (TellIfRefused(packet.iResult) || !IsInTable(kind, index)) return;
    // After a sign-in, the server repeats options that the player hasn't decided about. The sound is only for new ones.
    if (Requests::IsAwaited(CP_SinSung_Buyeo::ProtocolId)) Game().SoundEffect("Sound_UI_Enchant");
    SinsungSaveData& waiting = *Game()._SinsungSaveData;
    waiting.iIndex = index;
    waiting.SinsungType = kind;
    waiting.dwSinsungInfo = packet.dwSinsungInfo;
    // Must be read before TakeOver below puts the new lines in. Otherwise the record would hold
    // the new lines twice, and discarding them would bring nothing back.
    waiting.dwBefore = DivineNature::LinesOf(waiting.SinsungType, index);
    waiting.Character = Game()._PlayData->CharUnique;
    DivineNature::TakeOver(waiting.SinsungType, index, waiting.dwSinsungInfo);
    DivineNature::KeepStone(waiting.SinsungType, index, packet.iItemIndex);
    NatureAnswers::ShowRoll(kind, index, waiting.dwSinsungInfo);
}

void GrowthPackets::ReceiveApplySinSungBuyeo(const SP_Apply_SinSung_Buyeo& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // Takes the record out and leaves an empty one (index 0, kind None) in the same step. A
    // refused answer has already returned above, so its roll stays open for another decision.
    const SinsungSaveData decided =
        std::exchange(*Game()._SinsungSaveData, SinsungSaveData{0, enum_SinsungType::None, {}, {}, 0});
    const auto lines = ListOf(packet.dwSinsungInfo);
    const enum_SinsungType kind = NatureRoll::KindIn(packet.iType);
    // Keep uses the kind, index and lines of this message, while Leave needs the record, because
    // the message isn't the source of the earlier lines. Another value changes no lines, yet the
    // window is still told.
    if (packet.iConfirm == RollAnswer::Keep)
        DivineNature::TakeOver(kind, packet.iSinsuIndex, lines);
    else if (packet.iConfirm == RollAnswer::Leave) // the player discards the new options
        DivineNature::TakeOver(decided.SinsungType, decided.iIndex, decided.dwBefore);
    NatureAnswers::ShowDecision(packet.iConfirm, kind, packet.iSinsuIndex, lines);
}

static void KeepEngraving(int spirit, int engraving) {
    // The message names no kind, so the engraving's own table decides whether the number is looked
    // up among guardians or transformations. One that the player doesn't hold is passed over.
    if (TextDataHolder::GetTextData_EngraveTransform().IsOfGuardians(engraving)) {
        if (const auto guardian = Game().dicSinSu_HoldData.Get(spirit)) guardian->_i32EngraveIndex = engraving;
    } else if (const auto transform = Game().dicTransform_HoldData.Get(spirit)) {
        transform->_i32EngraveIndex = engraving;
    }
}
void GrowthPackets::ReceiveAvatarEngrave(const SP_AVATAR_ENGRAVE& packet) {
    const int index = packet._i32AvatarIndex;
    // Only 0 stores the engraving and only a positive result shows an error. A negative one does
    // neither, but ShowEngraving gets every result.
    if (packet._i32Result > 0) Game().networkProcess->ServerErrorMsg(packet._i32Result);
    if (packet._i32Result == 0) KeepEngraving(index, packet._i32EngraveOption);
    NatureAnswers::ShowEngraving(packet._i32Result, index);
}

static const Receives<&GrowthPackets::ReceiveSinSungBuyeo, &GrowthPackets::ReceiveApplySinSungBuyeo,
                      &GrowthPackets::ReceiveAvatarEngrave>
    divineNatureMessages;
