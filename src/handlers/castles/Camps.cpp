#include "handlers/castles/Camps.h"

#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "ui/castles/CampRankList.h"
#include "ui/castles/UIcon_Camp.h"

static Ref<UIcon_Camp> Window() {
    return Visible<UIcon_Camp>(enum_UICon::UICon_Camp);
}

void Camps::ReceiveRanking(const SP_CAMP_INFO& packet) {
    const bool isKnown = packet.iType >= ToInt(CampRankType::All) && packet.iType <= ToInt(CampRankType::SaPa);
    if (const auto window = Window(); window && isKnown)
        window->InnerCon_CampRankList->SetRanking(CampRankType{packet.iType}, packet._stRanking, packet._stMyRanking);
}
void Camps::ReceiveInfo(const SP_CAMP_LAST_INFO& packet) {
    if (const auto window = Window())
        window->ReceiveCampInfo(packet._stCampInfo, packet._stRankers, packet._stJeongpaRankerBangpas,
                                packet._stSapaRankerBangpas, packet._ui32InitTimestamp);
}
void Camps::ReceiveNotice(const SP_CAMP_NOTICE_INFO& packet) {
    if (const auto window = Window()) window->ReceiveCampNotice(packet.strNotice);
}
void Camps::ReceiveChange(const SP_CAMP_INFO_CHANGE& packet) {
    if (const auto window = Window()) window->UpdateCampInfo(packet.iType);
}
void Camps::ReceiveResult(const SP_CAMP& packet) {
    if (const auto window = Window()) window->ReceiveCamp(packet.iType, packet.iResult);
}
