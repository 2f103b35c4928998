/*
 * Turns records from the server into rows of text. Each filler first decides whether its record
 * holds something to show and hides the row if not, so callers can pass unused entries without
 * checking them. Control_ContributeRank and Control_SeasonRevenue in turn read the visibility of
 * their first row to learn whether a list is empty. Names and levels of stations come from the
 * game's tables, while amounts and clan names come from the record.
 */
#include "ui/clans/StationRows.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/StationCon.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_Station, ListItem,
          FIELDS(Text_Name, Text_Grade, Img_MunpaMark, Img_MunpaMarkBg, Text_MunpaName, Text_Exp, Text_AccumulateCoin,
                 Text_AccumulateDiamond),
          ACTIONS(ClickStation))
COMPONENT(ListItem_Munpa_SeasonRevenue, ListItem,
          FIELDS(Text_Season, Text_StationName, Text_Contribute, Text_Coin, Text_Diamond), ACTIONS())
COMPONENT(ListItem_Munpa_StationRank, ListItem, FIELDS(Text_Rank, Text_Name, Text_Contribute, OwnGround), ACTIONS())

void ListItem_Station::SetStationInfo(const stStationInfo_Client& station) {
    // Null means that the tables have no row for this station; the row then hides, and the lines
    // below may rely on the pointer.
    const _TextData_StationInfo* row = StationCon::LevelOf(station);
    ShowPart(Ref(this), row != nullptr);
    if (!row) return;
    // An empty name means that no clan holds the station: the mark is switched off and NoneText
    // takes the place of the name.
    const std::string owner = StationCon::ClanIn(station._wMunpaName);
    Text_Name->SetText(row->strStationName);
    Text_Grade->SetText(row->GradeText());
    PlayerLists::ShowClanMark(!owner.empty(), station._i32StationIcon, Img_MunpaMark, Img_MunpaMarkBg);
    Text_MunpaName->SetText(ClanText(owner, NoneText));
    // A need of 0 marks the highest level, where no progress can be shown. With a need of 500 and
    // 120 gained, ExpText gets 120 and 500.
    Text_Exp->SetText(row->iExpToLevelUp == 0 ? Words("UI.MUNPA.STATION.HIGHEST")
                                              : ExpText(int{station._i32StationExp}, row->iExpToLevelUp));
    Text_AccumulateCoin->SetText(MoneyText(int64_t{station._i64StationYepjeon}, enum_CostType::Coin));
    Text_AccumulateDiamond->SetText(MoneyText(int{station._i32StationDiamond}, enum_CostType::Gold));
}
void ListItem_Station::ClickStation() {
    // The row knows only its own place, ListArr; the StationCon above it in the hierarchy does the
    // selecting. Outside a StationCon the click does nothing.
    if (const auto stations = Object().GetComponentInParent<StationCon>()) stations->SelectStation(ListArr);
}

void ListItem_Munpa_SeasonRevenue::SetData(const stStationHistory& data) {
    const int index = data._i32StationIndex;
    // Unused entries have no time stamp or no positive index, and they hide without a log entry.
    const bool isKept = data._dwSaveTimeStamp != 0 && index > 0;
    const auto& stations = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo_Each;
    const _TextData_StationInfo* station = isKept ? stations.Get(index) : nullptr;
    // Only an entry that is in use but names a station absent from the tables gets logged. It
    // hides like an unused one.
    if (isKept && !station) Log::Info("없는 역참입니다. 인덱스 : {}", index);
    ShowPart(Ref(this), station != nullptr);
    if (!station) return;
    Text_Season->SetText(DateText(data._dwSaveTimeStamp));
    Text_StationName->SetText(station->strStationName);
    Text_Contribute->SetText(ScoreText(data._i32BidCost));
    Text_Coin->SetText(MoneyText(data._i64Coin, enum_CostType::Coin));
    Text_Diamond->SetText(MoneyText(data._i32Diamond, enum_CostType::Gold));
}

void ListItem_Munpa_StationRank::SetInfo(int rank, const stStationBidRank& data) {
    // No points means an unused place. The texts below are filled all the same, which doesn't show
    // on a hidden row.
    ShowPart(Ref(this), data._dwPoint != 0);
    // The player's own clan is recognised by its name, as the call passes nothing else to compare.
    PlayerLists::MarkOwn(OwnGround, {.ClanName = data._wMunpaName.Text()});
    PlayerLists::ShowPlace(Text_Rank, rank, PlaceAs::Words);
    Text_Name->SetText(ClanText(std::string(data._wMunpaName)));
    Text_Contribute->SetText(ScoreText(data._dwPoint));
}
