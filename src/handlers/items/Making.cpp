// The server's answers when the player makes items.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/make/MadeItems.h"
#include "ui/make/UICon_Make.h"

// Whether to end the fade that covers the screen during the work. Errors of the making itself end it; missing material
// doesn't, unless there is a perfect item to show.
static bool EndsFade(int reason, bool hasPerfect) {
    if (reason == ENUM_ALL_ERROR_MAKE_DATA_ERROR) return hasPerfect;
    return reason >= ENUM_ALL_ERROR_MAKE_INVEN_COUNT_ERROR && reason <= ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR;
}

void ItemPackets::ReceiveMakeItem(const SP_Make_Item& packet) {
    const int reason = packet.iResult, perfect = packet._i32PerpectCount;
    if (reason == SUCCESS)
        return MadeItems::Show(packet.iIndex, packet._i32SuccessCount, packet._i32FailCount, perfect);
    if (EndsFade(reason, perfect >= 1) && LoadingUIManager::instance)
        LoadingUIManager::instance->Object().SetActive(false);
    TellRefusal(reason);
    MadeItems::EndWork();
}

void ItemPackets::ReceiveMakeItemCountList(const SP_MAKE_ITEM_COUNT_REFRESH& packet) {
    Game().dic_ItemMakeCount.Clear();
    for (int recipe = 1; recipe < packet.stMakeItemCountList.Count(); ++recipe)
        Game().dic_ItemMakeCount.Add(recipe, packet.stMakeItemCountList[recipe]);
    // The server sends a limit only for dishes whose recipe the player knows.
    for (const auto& [dish, made] : Game().dic_ItemMakeCount) Game().CookRecipeFix(dish, made.ui16BuyLimit != 0);
    const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make);
    if (!window) return;
    // The window may have opened before the counts came.
    if (window->makeType == MakeType::Equipment)
        window->Sort_MakeItemList(false);
    else
        window->infinitScroll->RefreshListItem(true);
    window->ValueUpdate(window->iMakeCount);
}

static const Receives<&ItemPackets::ReceiveMakeItem, &ItemPackets::ReceiveMakeItemCountList> makingMessages;
