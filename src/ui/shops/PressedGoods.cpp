/*
 * Leads a press on a row of either cash shop to an offer or a refusal. ClickListItem notes the row
 * and its goods, then asks the server; CashConfirm picks up these notes when the answer comes.
 * Goods of the type SERVER go without this question to a window where the server is chosen. The
 * notes and the list of ended goods lie in one AskedGoods, which IsSold reads too.
 */
#include "ui/shops/PressedGoods.h"

#include "engine/ui/ShowPart.h"
#include "game/state/OwnState.h"
#include "protocol/Shops.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Shops.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/Launch.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/ListItem_CashShop.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_ServerChange.h"

namespace {
struct AskedGoods {
    int CSIDX = 0;
    Ref<ListItem_CashShop> Purchased_ListItem_CashShop; // their row, though they aren't bought yet
    List<int> list_CancelCashItem;                      // goods that the server doesn't sell any more
};
} // namespace

// Goods count as sold until a refusal has put them on the list, so an unknown number gives true as
// well.
bool PressedGoods::IsSold(int goods) {
    return !OwnState<AskedGoods>().list_CancelCashItem.Contains(goods);
}

void PressedGoods::ClickListItem(const Ref<ListItem_CashShop>& row) {
    const auto shop = CashShopWindow();
    // A second press before the answer would overwrite the notes, and the answer would then be
    // taken for the wrong goods.
    if ((shop && shop->bIAP_Progress) || MustWaitFor(CP_Cash_Confirm::ProtocolId)) return;
    AskedGoods& asked = OwnState<AskedGoods>();
    asked.Purchased_ListItem_CashShop = row;
    asked.CSIDX = row->Index;
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(asked.CSIDX);
    if (!goods) return;
    const bool isMove = GachaType{goods->iCashShop_GoodsType} == GachaType::SERVER;
    if (const auto older = OlderCashShop(); isMove && IsShown(older)) return older->ChooseServer(asked.CSIDX);
    if (isMove)
        Launch<UICon_ServerChange>(enum_UICon::UICon_ServerChange, [](UICon_ServerChange& window) { window.Open(); });
    else
        Game().networkMain->CashConfirm(asked.CSIDX);
}

// Goes on in the shop that the player sees.
static void Offer(const Ref<ListItem_CashShop>& row) {
    // The older shop comes first if it is shown; if there is neither shop, the offer is dropped.
    if (const auto older = OlderCashShop(); IsShown(older))
        older->AskToBuy(*row);
    else if (const auto shop = CashShopWindow())
        shop->Control_GoodsDetail->Open(row, row->Index);
}
void PressedGoods::CashConfirm(const SP_Cash_Confirm& answer) {
    AskedGoods& asked = OwnState<AskedGoods>();
    const Ref<ListItem_CashShop>& row = asked.Purchased_ListItem_CashShop;
    // Only the offer and the refilling depend on this; a refusal is told even if the row has moved
    // on to other goods.
    const bool isThere = StillShows(row, asked.CSIDX);
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(asked.CSIDX);
    switch (answer.Result) {
    case SUCCESS:
    // This result opens the offer just as SUCCESS does.
    case ENUM_ALL_ERROR_CASH_CONFIRM_NOT_SALE_STEPUP:
        if (isThere) Offer(row);
        break;
    case ENUM_ALL_ERROR_CASH_CONFIRM_COUNT_CHECK: TellRefusal(answer.Result, "UI.CASHSHOP.ERROR.MSG.1"); break;
    case ENUM_ALL_ERROR_CASH_CONFIRM_LEVEL_CHECK: TellRefusal(answer.Result, "UI.CASHSHOP.ERROR.MSG.2"); break;
    case ENUM_ALL_ERROR_CASH_CONFIRM_SALE_END:
        TellRefusal(answer.Result, "UI.CASHSHOP.ERROR.MSG.3");
        // Noted before the row is filled again, so that IsSold already gives false for these goods
        // by then.
        asked.list_CancelCashItem.Add(asked.CSIDX);
        if (isThere && goods) row->Fill(*goods);
        break;
    default: break;
    }
}
