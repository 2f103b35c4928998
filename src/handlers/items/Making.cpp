// The server's answers when the player makes items.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/make/MadeItems.h"
#include "ui/make/UICon_Make.h"

void ItemPackets::ReceiveMakeItem(const SP_Make_Item& packet) {
    if (TellIfRefused(packet.iResult)) return;
    MadeItems::Show(packet.iIndex, packet._i32SuccessCount, packet._i32FailCount, packet._i32PerpectCount);
}

void ItemPackets::ReceiveMakeItemCountList(const SP_MAKE_ITEM_COUNT_REFRESH& packet) {
    Game().dic_ItemMakeCount.Clear();
    for (int recipe = 1; recipe < packet.stMakeItemCountList.Count(); ++recipe)
        Game().dic_ItemMakeCount.Add(recipe, packet.stMakeItemCountList[recipe]);
    // The server sends a limit only for dishes whose recipe the player knows.
    for (const auto& [dish, made] : Game().dic_ItemMakeCount) Game().CookRecipeFix(dish, made.ui16BuyLimit != 0);
    const auto window = Visible<UICon_Make>(enum_UICon::UICon_Make);
    if (!window) return;
    window->Refill(false); // it may have opened before the counts came
    window->ValueUpdate(window->iMakeCount);
}

static const Receives<&ItemPackets::ReceiveMakeItem, &ItemPackets::ReceiveMakeItemCountList> makingMessages;
