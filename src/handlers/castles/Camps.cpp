/*
 * Passes the server's messages about factions to the window of factions, and keeps the few values
 * that must outlive it. Handlers that feed the window look it up again for each message and skip
 * that step when there is none. The end of the week and the player's own grade are stored before
 * that check, so they're kept either way. The two messages about joining a faction change
 * characters in the world instead and don't touch the window.
 */
#include "handlers/castles/Camps.h"

#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/texts/GameNames.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "ui/castles/factions/UIcon_Camp.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static Ref<UIcon_Camp> Window() {
    return Visible<UIcon_Camp>(enum_UICon::UICon_Camp);
}

void Camps::ReceiveRanking(const SP_CAMP_INFO& packet) {
    // Converting a number to the enum checks nothing, so numbers outside All to SaPa are stopped
    // here, before the window gets them.
    const bool isKnown = packet.iType >= ToInt(CampRankType::All) && packet.iType <= ToInt(CampRankType::SaPa);
    if (const auto window = Window(); window && isKnown)
        window->ReceiveRanking(CampRankType{packet.iType}, packet._stRanking, packet._stMyRanking);
}
void Camps::ReceiveLastWeek(const SP_CAMP_LAST_INFO& packet) {
    Game().campWeekEnds = uint32_t{packet._ui32InitTimestamp};
    if (const Ref<PC> own = OwnCharacter()) own->campgrade_2914K = PCCampGrade_2914K{packet._stCampInfo.iMyGrade};
    if (const auto window = Window())
        window->ReceiveCampInfo(packet._stCampInfo, packet._stRankers, packet._stJeongpaRankerBangpas,
                                packet._stSapaRankerBangpas);
}
void Camps::ReceiveNotice(const SP_CAMP_NOTICE_INFO& packet) {
    if (const auto window = Window()) window->ReceiveCampNotice(Localization::Say(packet.strNotice.Text()));
}
void Camps::ReceiveChange(const SP_CAMP_INFO_CHANGE& packet) {
    if (const auto window = Window()) window->UpdateCampInfo(packet.iType);
}
void Camps::ReceiveNoticeAnswer(const SP_CAMP& packet) {
    if (const auto window = Window()) window->ReceiveCamp(packet.iType, packet.iResult);
}
void Camps::ReceiveChoice(const SP_DISPOSITION_CHANGE& packet) {
    const PCPartisan_2914K faction{packet._i32Disposition};
    const Ref<PC> own = OwnCharacter();
    // The refusal is tested first so that the player is told of it even when there is no own
    // character to change.
    if (TellIfRefused(packet._i32Result) || !own) return;
    // The faction arrives as a plain number. If it's neither of the two, the character stays as it
    // is and no toast claims that he joined.
    if (faction != PCPartisan_2914K::Jeongpa && faction != PCPartisan_2914K::Sapa) return;
    own->SetPartisan_2914K(faction);
    GameScreen::Toast(GameMain::GetTranslationFile("UI.CAMP.JOINED", "<FACTION>", GameNames::GetPartisanStr(faction)),
                      true);
}

void Camps::ReceiveOthersChoice(const SP_DISPOSITION_APPEAR& packet) {
    // The id may belong to something that isn't in the field's dictionary or isn't a player; the
    // message then has no effect.
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(packet._ui32Fieldunique).As<PC>();
    if (player) player->SetPartisan_2914K(PCPartisan_2914K{packet._i32Disposition});
}

static const Receives<Camps::ReceiveRanking, Camps::ReceiveLastWeek, Camps::ReceiveNotice, Camps::ReceiveNoticeAnswer,
                      Camps::ReceiveChange, Camps::ReceiveChoice, Camps::ReceiveOthersChoice>
    campsMessages;
