#include "ui/clans/StationRows.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/ShowPart.h"

COMPONENT(ListItem_Munpa_SeasonRevenue, ListItem,
          FIELDS(Text_Season, Text_StationName, Text_Contribute, Text_Coin, Text_Diamond), ACTIONS())
COMPONENT(ListItem_Munpa_StationRank, ListItem, FIELDS(Text_Rank, Text_Name, Text_Contribute), ACTIONS())

static std::string Amount(int64_t amount) {
    return FormatNumber(amount, "#,##0");
}

void ListItem_Munpa_SeasonRevenue::SetData(const stStationHistory& data) {
    ShowPart(&Object(), false);
    const int index = data._i32StationIndex;
    if (data._dwSaveTimeStamp == 0 || index <= 0) return;
    const auto* station = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo_Each.Get(index);
    if (!station) return Log::Info("없는 역참입니다. 인덱스 : {}", index);
    ShowPart(&Object(), true);
    Text_Season->SetText(FormatText("{0:yyyy-M-d}", GameMain::GetDateTime_ByLocal(data._dwSaveTimeStamp)));
    Text_StationName->SetText(station->strStationName);
    Text_Contribute->SetText(Amount(data._i32BidCost));
    Text_Coin->SetText(Amount(data._i64Coin));
    Text_Diamond->SetText(Amount(data._i32Diamond));
}

void ListItem_Munpa_StationRank::SetInfo(int rank, const stStationBidRank& data) {
    ShowPart(&Object(), data._dwPoint != 0);
    if (data._dwPoint == 0) return;
    Text_Rank->SetText(ToText(rank) + GameMain::GetAutoTranslate("ListItem_Munpa_StationRank.SetInfo.20.44", "위"));
    Text_Name->SetText(data._wMunpaName.Text());
    Text_Contribute->SetText(Amount(data._dwPoint));
}
