#include "ui/inventory/BulkUse.h"

#include "game/GameMain.h"
#include "protocol/enums/Items.h"

const BulkUse& BulkUse::Of(enum_TradeListOpenType use) {
    using enum enum_TradeListOpenType;
    static const std::map<enum_TradeListOpenType, BulkUse> uses{
        {NpcShop_Sell,
         {.Title = "UI.TRADELIST.TITLE.TYPE.1",
          .Button = "UI.TRADELIST.BUTTON.TYPE.1",
          .Place = OverLeft,
          .HasPrice = true,
          .AsksAgain = true}},
        {NpcShop_Buy,
         {.Title = "UI.TRADELIST.TITLE.TYPE.6",
          .Button = "UI.TRADELIST.BUTTON.TYPE.6",
          .Place = OverRight,
          .HasPrice = true,
          .HasKinds = false,
          .HasExclusions = false}},
        {Storage,
         {.Title = "UI.TRADELIST.TITLE.TYPE.2",
          .Button = "UI.TRADELIST.BUTTON.TYPE.2",
          .Place = OverLeft,
          .AsksAgain = true}},
        {Storage_Back,
         {.Title = "UI.TRADELIST.TITLE.TYPE.3",
          .Button = "UI.TRADELIST.BUTTON.TYPE.3",
          .Place = OverRight,
          .FromStorage = true,
          .AsksAgain = true}},
        {Delete,
         {.Title = "UI.TRADELIST.TITLE.TYPE.4",
          .Button = "UI.TRADELIST.BUTTON.TYPE.4",
          .OfBag = true,
          .Destroys = true}},
        {Scrap,
         {.Title = "UI.TRADELIST.TITLE.TYPE.5",
          .Button = "UI.TRADELIST.BUTTON.TYPE.5",
          .OfBag = true,
          .Destroys = true}},
        {GuildArmory,
         {.Title = "UI.MUNPA.GuildArmory.AddConfirm.2",
          .Button = "UI.MUNPA.GuildArmory.AddConfirm.1",
          .Nothing = "UI.MUNPA.GuildArmory.AnyEquipment",
          .Place = BesideSmallBag,
          .HasKinds = false,
          .OfBag = true}},
    };
    static const BulkUse none{};
    const auto found = uses.find(use);
    return found == uses.end() ? none : found->second;
}

const Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>& BulkUse::Items() const {
    return FromStorage ? Game().warehouseItems_New : Game().inventoryItems_New;
}
