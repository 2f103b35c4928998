// Stations: places that clans own, what they earn there, and what clans donate for them.
#include "handlers/clans/ClanPackets.h"

#include "game/GameScreen.h"
#include "game/News.h"
#include "game/rules/ClanStanding.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/StationCon.h"
#include "ui/clans/UICon_Munpa.h"

// The page of stations in the clan's window, visible or not.
static Ref<StationCon> Panel() {
    const auto window = LoadedClanWindow();
    // Without a loaded window there is no page, so callers test the result before they use it.
    return window ? window->MunpaManageCon->StationCon : nullptr;
}

// The clan may have won or lost a station since the server described the clan.
static void NoteOwnStation() {
    // Reset first, or a station that the clan has lost would remain. 0 can stand for none, because
    // ReceiveStationList never stores a station with that index.
    MyMunpaData().iMunpaStation = 0;
    // Should several stations belong to the clan, the one visited last stays.
    for (const auto& [index, station] : Game().dicStation_Data)
        if (IsOwnClan(station._dwMunpaUnique)) MyMunpaData().iMunpaStation = index;
}
void ClanPackets::ReceiveStationList(const SP_STATION_LIST& packet) {
    auto& stations = Game().dicStation_Data;
    stations.Clear();
    for (const stStationInfo_Client& station : packet._stStationInfoList) {
        // The first index of 0 ends the list: of 3, 5, 0, 7 only stations 3 and 5 are kept, and 7
        // is never reached.
        if (station._i32StationIndex == 0) break;
        stations.Set(station._i32StationIndex, station);
    }
    // Needs the complete list, and has to be done before the news, so that listeners find the own
    // station up to date.
    NoteOwnStation();
    News::Tell(Refresh::Stations);
}

void ClanPackets::ReceiveStationInfo(const SP_STATION_INFO& packet) {
    // This handler stores nothing; the whole packet goes on to those who listen to SeasonTold.
    OwnClanData::SeasonTold.Fire(packet);
}

void ClanPackets::ReceiveStationDistribution(const SP_STATION_DISTRIBUTION& packet) {
    // TellIfRefused stands first so that a refusal is told even when no page is loaded.
    if (!TellIfRefused(packet._i32Result) && Panel())
        Panel()->SetPrepareResult(packet._i32Type, packet._i64Yepjeon, packet._i32Diamond);
}

void ClanPackets::ReceiveStationOblation(const SP_STATION_OBLATION& packet) {
    if (!TellIfRefused(packet._i32Result)) {
        GameScreen::Toast(GameMain::GetAutoTranslate("NetworkProcess.ReceiveStationOblation.63.60") +
                              ScoreText(int{packet._i32AddPoint}) +
                              GameMain::GetAutoTranslate("NetworkProcess.ReceiveStationOblation.63.112"),
                          true);
        // No totals are worked out here from the added points. The stations and the clan's data
        // are asked for anew.
        Game().networkMain->Station_RequestList();
        Game().networkMain->GetMunpaInfo();
    }
    // Outside the test on purpose of both outcomes: the popup closes after a refusal as well.
    if (const auto panel = Panel()) panel->CloseOblationPopup();
}

void ClanPackets::ReceiveStationOblationRank(const SP_STATION_OBLATION_RANK& packet) {
    if (!TellIfRefused(packet._i32Result) && Panel()) Panel()->SetContribute(packet);
}

static const Receives<&ClanPackets::ReceiveStationList, &ClanPackets::ReceiveStationInfo,
                      &ClanPackets::ReceiveStationDistribution, &ClanPackets::ReceiveStationOblation,
                      &ClanPackets::ReceiveStationOblationRank>
    stationsMessages;
