// Alchemy: the player puts materials into a jar, and draws a new item for them.
#include "handlers/growth/GrowthPackets.h"

#include "engine/SceneObject.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Alchemy.h"

namespace {
// The window is looked up for each use instead of being remembered, and the result can be null.
Ref<UICon_Alchemy> Window() {
    return UIManager::instance->Find<UICon_Alchemy>(enum_UICon::UICon_Alchemy);
}
} // namespace

void GrowthPackets::AlchemyItemListProcess(const SP_ALCHEMY_ITEM_LIST& packet) {
    if (TellIfRefusedWithText(packet.i32Result)) return;
    const auto window = Window();
    // Both kinds of answer carry the possible outcomes, so they are read before the kind is known.
    const std::vector<int> outcomes = ListOf(packet.i32ItemList);
    // Look brings the whole content of the jar. Other requests leave the stored materials alone
    // and only renew the outcomes in the window.
    if (packet.i32RequestType == JarAction::Look) {
        auto& jar = Game().Dic_AlchemyInven;
        jar.Clear();
        // The key is the place in the jar, and an empty place has the unique number 0. If only
        // places 0 and 2 are filled, the keys are 0 and 2, so the gap is kept.
        for (int i = 0; i < packet.MatterItemList.Count(); ++i)
            if (packet.MatterItemList[i].i64unique != 0)
                jar.Add(i, std::make_shared<ItemLiveData_New>(packet.MatterItemList[i]));
        // The jar has been stored by now, so it is up to date even without a window.
        // LoadMatterItemList gets no arguments and therefore has to come after the filling.
        if (!window) return;
        window->Open();
        window->LoadMatterItemList();
        window->LoadExpectationItem(outcomes);
    } else if (window) {
        window->SetExpectationItem(outcomes);
    }
}

void GrowthPackets::AlchemyResultItemProcess(const SP_ALCHEMY_ITEM& packet) {
    if (TellIfRefusedWithText(packet.i32Result)) return;
    const auto jar = Window(); // still holds the materials
    // Without a window the draw counts as not bound. The lambda captures nothing and fetches the
    // network process only when it is called, so it holds no pointer while the draw is on the
    // screen. It leads to ClickAlchemyOpen, which looks up the window again.
    UIManager::instance->Confirm_Gacha({.enGacha_Type = GachaType::ALCHEMY,
                                        ._SummonType = SummonType::Synthesis,
                                        .iReusltList = {packet.i32ItemIndex},
                                        .IsBound = jar && jar->IsBoundType(),
                                        ._GachaReceive = [] { Game().networkProcess->ClickAlchemyOpen(); },
                                        .Closed = {jar.Get(), &UICon_Alchemy::SettingUI},
                                        .enGoods_Type = GoodsType_Shop::Coin});
}

void GrowthPackets::ClickAlchemyOpen() {
    if (const auto window = Window()) window->Open();
}

static const Receives<&GrowthPackets::AlchemyItemListProcess, &GrowthPackets::AlchemyResultItemProcess> alchemyMessages;
