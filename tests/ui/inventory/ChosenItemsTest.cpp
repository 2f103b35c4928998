// The list of items that were chosen in the bag to be sold or deleted: its boxes, its price and its weight.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "game/News.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/LiveDataItemList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ListItem_Item_S.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

class ChosenItemsTest : public ItemsFixture {
protected:
    using Use = enum_TradeListOpenType;
    using Rank = enum_ItemRank_Harvolen;
    using Type = enum_Item_EquipType;

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        price = SceneObject::Create("Price")->AddComponent<Text>();
        weight = SceneObject::Create("Weight")->AddComponent<Text>();
        bar = SceneObject::Create("Bar")->AddComponent<Image>();
    }
    // What was chosen to be deleted. It is shown in the bag's window.
    std::shared_ptr<LiveDataItemList> MakeList() {
        auto list =
            std::make_shared<LiveDataItemList>(Game().inventoryItems_New, nullptr, [this](const auto& chosen, Use) {
                told = chosen.Count();
                ++updates;
            });
        const auto window = Open<UICon_Inven>(Kind::UICon_Inven);
        list->Init(
            {._Price = price, ._Weight = weight, ._Image_InvenWeight = bar, ._infinitScroll = window->InfinitScroll},
            Use::Delete, [this](const auto& ranks, const auto& kinds) {
                ++changes;
                fullKinds.clear();
                fullRanks.clear();
                for (const auto& [kind, on] : kinds)
                    if (on) fullKinds.insert(kind);
                for (const auto& [rank, on] : ranks)
                    if (on) fullRanks.insert(rank);
            });
        return list;
    }

    Ref<Text> price, weight;
    Ref<Image> bar;
    int told = 0, updates = 0, changes = 0;
    // The ticked boxes. One is ticked once a whole group of its things is chosen, those of one kind and one rank.
    std::set<Type> fullKinds;
    std::set<Rank> fullRanks;
};
} // namespace

TEST_F(ChosenItemsTest, OnlyComingAndGoingIsTold) {
    const Item stack = OwnSome(Hide, 20);
    const auto list = MakeList();
    const struct { int Asked, Chosen, Updates; } steps[] = {{-1, 0, 0}, {50, 20, 1}, {5, 5, 1}, {-3, 0, 2}, {0, 0, 2}};
    for (const auto& step : steps) {
        list->ChangeItem(stack, step.Asked);
        EXPECT_EQ(list->IsOn(stack->unique), step.Chosen > 0) << step.Asked;
        EXPECT_EQ(list->CurCount.Get(stack->unique), step.Chosen);
        EXPECT_EQ(updates, step.Updates) << step.Asked;
        EXPECT_EQ(changes, step.Updates);
        EXPECT_EQ(price->GetText(), FormatNumber(step.Chosen * Row(Hide).iItem_SellingPrice, "#,##0"));
    }
}

// The better hat is of the rank Common, the fox bead Uncommon; all others are Normal.
TEST_F(ChosenItemsTest, BoxesTakeAndDropWholeGroups) {
    const Item potion = OwnSome(Potion, 9), hide = OwnSome(Hide, 10), hat = Own(Hat), better = Own(BetterHat),
               strong = Own(BetterHat, 3);
    Own(FoxBead);
    const auto list = MakeList();
    list->ChangeItem(hide, 3);
    EXPECT_TRUE(fullKinds.empty() && fullRanks.empty());
    list->ChangeItem(potion, 9);
    EXPECT_EQ(fullKinds, std::set{Type::Consumable}) << "all potions";
    EXPECT_EQ(fullRanks, std::set{Rank::Normal}) << "no Normal potion is left out";

    list->SetCheckBox({{Type::Equip, true}, {Type::ETC, true}}, {{Rank::Normal, true}});
    EXPECT_EQ(list->CurCount.Keys(), (List<uint64_t>{hide->unique, hat->unique}));
    EXPECT_EQ(list->CurCount[hide->unique], 3); // three hides were chosen before, and it stays at three
    list->ClickEquipType(true, Rank::Common);
    EXPECT_EQ(list->CurCount.Count(), 4);
    EXPECT_EQ(told, 4);

    // When enhanced equipment is spared or no longer spared, the boxes are applied again.
    for (bool isSpared : {true, false}) {
        list->ClickExcludeUpgradeItem(isSpared);
        EXPECT_EQ(list->CurCount.Contains(strong->unique), !isSpared);
        EXPECT_TRUE(list->CurCount.Contains(better->unique));
    }
    list->ClickEquipType(false, Type::Equip);
    EXPECT_EQ(list->CurCount.Keys(), List<uint64_t>{hide->unique});
    list->SetCheckBox({}, {});
    EXPECT_TRUE(list->CurCount.Empty());
}

TEST_F(ChosenItemsTest, TellsTheWeightThatIsLeft) {
    const Item load = OwnSome(Hide, 800);
    const auto list = MakeList();
    bar->SetColor(Color::White);
    list->ChangeItem(load, 100);
    EXPECT_EQ(weight->GetText(), "70%");
    EXPECT_EQ(bar->GetColor(), (Color{1, 0.5f, 0, 1}));
    list->ChangeItem(load, 300);
    EXPECT_EQ(bar->GetColor().R, 0);
}
