// The list of all money that the player has.
#include "ui/items/ItemsFixture.h"

#include "game/News.h"
#include "protocol/Shops.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/shops/UICon_AllGoods.h"
#include "ui/shops/UICon_Store.h"

namespace {
using Kind = enum_UICon;

class AllMoneyTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        Arrives(SP_PURCHASE_LIST()); // the server tells what was bought today
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
    }
    bool IsOpen() const { return manager->IsUIConActive(Kind::UICon_AllGoods); }
    void Press() { // presses the button that opens and closes the list
        manager->UIOpen(Kind::UICon_AllGoods);
        App::RunFrames(4);
    }
};
} // namespace

TEST_F(AllMoneyTest, TellsEachAmountAsItChanges) {
    Game().freeDia = 1200;
    const auto list = Open<UICon_AllGoods>(Kind::UICon_AllGoods);
    ASSERT_TRUE(list);
    const auto amount = [&](enum_AllGoodsType row) {
        return list->_ListItem_AllGoods[ToInt(row)]->_Text_Goods->GetText();
    };
    EXPECT_EQ(amount(enum_AllGoodsType::FreeDia), "1,200 / 50,000");
    SP_Money more;
    more.i64Money = 12345;
    Arrives(more);
    EXPECT_EQ(amount(enum_AllGoodsType::Coin), "12,345");
}

TEST_F(AllMoneyTest, ItsButtonOpensAndClosesIt) {
    Press();
    ASSERT_TRUE(IsOpen());
    Input::Tap({5, 5}); // a press beside the list
    App::RunFrames(4);
    EXPECT_TRUE(IsOpen());
    Press();
    EXPECT_FALSE(IsOpen());
}
