#include "ui/clans/Control_Auction.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/RowPool.h"

COMPONENT(ListItem_Munpa_BuffDetail, ListItem,
          FIELDS(Image_Icon, Text_Name, Text_Stat, Text_BangPaName, Text_BangPaBid, PossessionCon,
                 Text_AuctionEnterReward),
          ACTIONS(ClickAution))
COMPONENT(Control_Auction, UICon, FIELDS(Text_Diamond, Text_Coin, listItem_Munpa_Buffs, Obj_None), ACTIONS(Close))

void Control_Auction::Setting() {
    UICon::Open();
    ShowMoney();
    const auto& thisWeek = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicWeekBuffData;
    List<int> buffs;
    for (const auto& [index, row] : TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo)
        if (Game().dic_bangpaBuff_Coin.Contains(index) && thisWeek.Contains(index)) buffs.Add(index);
    ShowRows(listItem_Munpa_Buffs, buffs.Count(),
             [&](int i, ListItem_Munpa_BuffDetail& row) { row.Setting(buffs[i]); });
    ShowPart(Obj_None, buffs.Empty());
    Game().networkMain->BangPa_BidList_Request();
}

void Control_Auction::ShowMoney() {
    Text_Diamond->SetText(Amount(Game().munpa_Dia));
    Text_Coin->SetText(Amount(Game().munpa_Coin));
}

void ListItem_Munpa_BuffDetail::Setting(int index) {
    buff = index;
    const auto* row = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo.Get(index);
    const auto held = Game().dic_bangpaBuff_Coin.Get(index);
    if (!row || !held) return;
    const bool isWon = !held->strBangpaName.empty() && held->ui32BangpaBid > 0;
    ShowPart(PossessionCon, isWon);
    Text_BangPaName->SetText(PlayerText(held->strBangpaName));
    Text_BangPaBid->SetText(Amount(held->ui32BangpaBid));
    ShowPart(Text_AuctionEnterReward, held->iBuffUse > 0 && held->iRank != 1);
    Image_Icon->SetSprite(UIManager::instance->GetSprite(row->strIcon, AtlasType::BundleIconAtlas));
    Text_Name->SetText(row->strName);
    Text_Stat->SetText(row->strDetail);
}
void ListItem_Munpa_BuffDetail::ClickAution() {
    UICon_Munpa::Window().MunpaBuffCon->_GuildAuction_Data->Select_Buff_Index(buff);
}
