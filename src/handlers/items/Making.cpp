// The answers to the making of items.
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

// Only a refusal of the making itself ends the fade that may cover the work. A lack of material doesn't, unless there
// is something to show.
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
    // Of dishes only those have a limit whose recipe the player knows.
    for (const auto& [dish, made] : Game().dic_ItemMakeCount) Game().CookRecipeFix(dish, made.ui16BuyLimit != 0);
    const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make);
    if (!window) return;
    // It may have opened before they were known.
    if (window->makeType == MakeType::Equipment)
        window->Sort_MakeItemList(false);
    else
        window->infinitScroll->RefreshListItem(true);
    window->ValueUpdate(window->iMakeCount);
}

static const Receives<&ItemPackets::ReceiveMakeItem, &ItemPackets::ReceiveMakeItemCountList> makingMessages;
