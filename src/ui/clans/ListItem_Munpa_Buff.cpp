#include "ui/clans/ListItem_Munpa_Buff.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/BuffRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/MunpaBuffList.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(ListItem_Munpa_Buff, ListItem,
          FIELDS(Image_Buff, Text_BuffLv, Text_BuffName, Text_BuffEff, Text_BuffNextEff, Text_NeedMunpaLv,
                 Text_NeedGoods, Text_Btn, Text_BuffNextEffT, Text_NeedMunpaLvT, Image_Goods, Button_Type1_Munpa,
                 Image_InActiveBg, Text_MaxLv, Image_Chosen),
          ACTIONS(ClickUpgrade, ClickBuffList))

static constexpr const char* BrightYellow = "#FFFF00";

namespace {
struct LevelPrice {
    bool IsRent;
    enum_CostType Currency;
    int64_t Sum;
};
// What the clan pays for the next level of a buff. The first level of some buffs is rented, for a price of its own.
LevelPrice PriceOfNext(const _TextData_MunpaSpecialBuffInfo& next) {
    if (next.iBuffDetailType == next.RentedFirst && !Game().dicMunpaBuff.Contains(next.iMunpaBuff_Index))
        return {true, ClanCurrency(next.iRentCostType), next.Rent()};
    return {false, ClanCurrency(next.iMunpaBuff_GoodsType), next.Price()};
}
} // namespace

void ListItem_Munpa_Buff::SetBuff(MunpaBuffList& list, int Key) {
    const TextData_MunpaSpecialBuffInfo& table = TextDataHolder::GetTextData_MunpaNormalBuffInfo();
    owner = &list;
    ID = Key;
    const int level = list.HeldLevel(Key);
    const bool isHeld = level > 0, isHighest = level >= table.MaxLevel;
    const auto* now = table.Find(Key, std::clamp(level, 1, table.MaxLevel));
    const auto* next = isHeld && !isHighest ? table.Find(Key, level + 1) : now;
    if (!now || !next) return;

    ShowPart(Image_Chosen, UICon_Munpa::Window().MunpaBuffInfoCon->IsChosen(Key));
    ShowPart(Image_InActiveBg, !isHeld);
    ShowPart(Text_BuffNextEffT, !isHighest);
    ShowPart(Text_NeedMunpaLvT, !isHighest);
    ShowPart(Text_MaxLv, isHighest);
    ShowPart(Button_Type1_Munpa, !isHighest && UICon_Munpa::May(ClanRight::RaiseTechniques));
    Text_Btn->SetText(Words(isHeld ? list.RaiseWord : list.BuyWord));
    if (!isHighest) ShowPrice(*next);

    DrawBuffIcon(Image_Buff, BuffPicture{now->strMunpaBuff_Icon, AtlasType::BundleIconAtlas});
    Text_BuffLv->SetText(TextColours::RichTextColor(BrightYellow, LevelText(level)) + " ");
    Text_BuffName->SetText(now->strMunpaBuff_Name);
    Text_BuffEff->SetText(table.GetBuffExplain(now->iMunpaBuff_Index, level));
    Text_BuffNextEff->SetText(table.GetBuffExplain(now->iMunpaBuff_Index, level + 1));
}

void ListItem_Munpa_Buff::ShowPrice(const _TextData_MunpaSpecialBuffInfo& next) {
    needLv = next.iMunpaBuff_NeedLevel;
    Text_NeedMunpaLv->SetText(Words("ListItem_Munpa_Buff.SetNormalBuff.106.27") + " " +
                              TextColours::NeedText(ClanGradeText(needLv), Game().munpa_Level >= needLv));
    const LevelPrice price = PriceOfNext(next);
    Image_Goods->SetSprite(UIManager::instance->GetSprite_Goods(price.Currency));
    ShowClanPrice(Text_NeedGoods, price.Sum, price.Currency);
    const std::string whyNot = MunpaBuffList::WhyNot(needLv, price.Sum, price.Currency);
    SetPicture(Button_Type1_Munpa, whyNot.empty() ? ButtonPicture::Golden : ButtonPicture::Red, whyNot.empty());
    SetWhyDead(Button_Type1_Munpa, whyNot);
}

void ListItem_Munpa_Buff::ClickUpgrade() {
    if (Game().munpa_Level < needLv) return ToastWords("ListItem_Munpa_Buff.ClickUpgrade.294.60");
    const auto* next = TextDataHolder::GetTextData_MunpaNormalBuffInfo().Find(ID, owner->HeldLevel(ID) + 1);
    if (!next) return;
    const LevelPrice price = PriceOfNext(*next);
    if (!price.IsRent) return owner->BuffUpgrade(ID);
    AskForClanMoney(Words(MunpaBuffList::BuyWord), price.Sum, price.Currency,
                    next->strMunpaBuff_Name + Words("ListItem_Munpa_Buff.ClickUpgrade.300.123"),
                    [id = ID](bool confirm) {
                        if (!confirm) return;
                        UICon_Munpa::Window().MunpaBuffInfoCon->Choose(id); // shows its details
                        Game().networkMain->MunpaBuffRent(id);
                    });
}

void ListItem_Munpa_Buff::ClickBuffList() {
    MunpaBuffInfoCon& page = *UICon_Munpa::Window().MunpaBuffInfoCon;
    if (page._RaidBuffList->Object().ActiveInHierarchy()) page.Choose(ID);
}
