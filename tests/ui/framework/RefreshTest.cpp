// A change in the game reaches every open window that shows it, and no closed one.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "engine/TextTools.h"
#include "game/News.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
using Kind = enum_UICon;

// The tests change the game's state directly, which tells nobody, and then send the news by hand.
// So what a window shows afterwards comes from the news alone.
class RefreshTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        BringMainScreen();
        App::RunFrame(0);
    }
    // Looks through all labels below the window, hidden ones too, so it can also be asked about a
    // closed window. Commas are taken out first, so 1234 is found in "1,234". It finds parts of
    // longer numbers as well: 317 would be found in 3170.
    static bool Shows(const Component& window, int amount) {
        for (const Ref<Text>& label : window.Object().GetComponentsInChildren<Text>(true))
            if (ReplaceAll(label->GetText(), ",", "").find(std::to_string(amount)) != std::string::npos) return true;
        return false;
    }
    // The result may be null if no such window is found, so the caller checks it before use.
    Ref<UICon> Open(Kind kind) {
        manager->UIOpen(kind);
        App::RunFrames(5);
        return manager->Find<UICon>(kind);
    }
};
} // namespace

TEST_F(RefreshTest, OpenWindowsShowWhatHasChanged) {
    constexpr int Talisman = KnownItem::GuardianTalisman;
    GameMain& game = Game();
    PlayData& play = *game._PlayData;
    const auto talismans = Own(Talisman);
    // Each case names the news, a window that must listen to it, and a change to a value which
    // that window shows. One window may stand under several kinds of news, as Charinfo does with
    // Stats and Life.
    const struct {
        Refresh What;
        Kind Window;
        std::function<void(int)> Change;
    } cases[] = {
        {Refresh::Items, Kind::UICon_Suho, [&](int count) { talismans->qtx = count; }},
        {Refresh::Items, Kind::UICon_EquipMent, [&](int count) { play.exConvictCnt = count; }},
        {Refresh::Stats, Kind::UICon_Charinfo, [&](int points) { play.tendency = points; }},
        {Refresh::Stats, Kind::UICon_Mugong_New, [&](int points) { GivenStats::BonusSkillPoint() = points; }},
        {Refresh::Life, Kind::UICon_Charinfo, [&](int life) { me->currentHP = life; }},
        {Refresh::Places, Kind::UICon_Inven, [&](int count) { game.inventoryCnt = count; }},
        {Refresh::Places, Kind::UICon_Storage, [&](int count) { game.wherehouseCnt = count; }},
        {Refresh::Coins, Kind::UICon_AllGoods, [&](int coins) { game.money = coins; }},
        {Refresh::Coins, Kind::UICon_SoulFire, [&](int points) { play._SoulFireCount = points; }},
        {Refresh::Coins, Kind::UICon_Mapae, [&](int pieces) { game.mapaePiece = pieces; }},
        {Refresh::Coins, Kind::UICon_ZodiacStone, [&](int coins) { game.zodiac_StoneCost = coins; }},
        {Refresh::Points, Kind::UICon_Suho, [&](int points) { game._iAwakenPoint = points; }},
        {Refresh::Points, Kind::UICon_Transform, [&](int points) { game._iAwakenPoint = points; }},
        {Refresh::Points, Kind::UICon_Meditation, [&](int points) { game._iMeditationPoint = points; }},
    };
    // Two unusual numbers, so that a window hardly shows them by chance. They differ so that the
    // text left from the first can't pass for the second.
    constexpr int New = 317, Newer = 389;
    for (const auto& each : cases) {
        SCOPED_TRACE(fmt::format("{} of {}", static_cast<int>(each.What), EnumName(each.Window)));
        const Ref<UICon> window = Open(each.Window);
        ASSERT_TRUE(window && window->Object().ActiveInHierarchy());
        each.Change(New);
        // Without this check the next one would prove nothing, since the number could have been
        // there before the news.
        ASSERT_FALSE(Shows(*window, New)) << "it shows that anyway";
        // No frame runs between the news and the check, so the window has to renew its texts
        // within this call.
        News::Tell(each.What);
        EXPECT_TRUE(Shows(*window, New));
        window->Close();
        // The window is closed now, but its labels can still be read. If it listened while closed,
        // the newer number would turn up in them.
        each.Change(Newer);
        News::Tell(each.What);
        EXPECT_FALSE(Shows(*window, Newer)) << "nobody sees it";
        // Opening must read the state afresh, since the news of 389 went by while the window was
        // closed.
        Open(each.Window);
        EXPECT_TRUE(Shows(*window, Newer));
        window->Close();
        // Several cases share a window or a value, such as _iAwakenPoint, so nothing may be left
        // over for the next one.
        each.Change(0);
    }
}

TEST_F(RefreshTest, TheMainScreenShowsWhatHasChanged) {
    GameMain& game = Game();
    // The points of the soul fire are looked for below, so their part of the main screen has to be
    // switched on first.
    manager->BaseScreenUI_->SoulFireOnOff(true);
    const struct {
        Refresh What;
        std::function<void(int)> Change;
    } cases[] = {
        {Refresh::Stats, [&](int points) { game._PlayData->tendency = points; }},
        {Refresh::Life, [&](int life) { me->currentHP = life; }},
        {Refresh::Coins, [&](int coins) { game.money = coins; }},
        {Refresh::Coins, [&](int points) { game._PlayData->_SoulFireCount = points; }},
    };
    constexpr int New = 317;
    for (const auto& each : cases) {
        SCOPED_TRACE(static_cast<int>(each.What));
        each.Change(New);
        News::Tell(each.What);
        EXPECT_TRUE(Shows(*manager->BaseScreenUI_, New));
        // The main screen stays open for all cases. The old number has to be gone before the next
        // case looks for the same 317.
        each.Change(0);
        News::Tell(each.What);
        EXPECT_FALSE(Shows(*manager->BaseScreenUI_, New));
    }
}

// The same label shows prices of different kinds in turn, and they may read the same.
TEST_F(RefreshTest, APriceFollowsOnlyTheMoneyThatItIsIn) {
    constexpr int Price = 300;
    GameMain& game = Game();
    // Both sums start at exactly the price, which is just enough.
    game.money = game.rubies = Price;
    const Ref<Text> label = SceneObject::Create("Text_Price", &manager->Object())->AddComponent<Text>();
    // Sets both sums, sends the news once and tells whether the label has turned red. Coins are
    // the money for Coin, diamonds the rubies for Gold.
    const auto isRedWith = [&](int coins, int diamonds) {
        game.money = coins;
        game.rubies = diamonds;
        News::Tell(Refresh::Coins);
        return label->GetColor() == Color::Red;
    };
    PriceLook::ShowPrice(label, Price, enum_CostType::Coin);
    EXPECT_TRUE(isRedWith(0, Price));
    // The text is 300 as before, but now only the rubies count. With 0 coins and 300 rubies the
    // label must not be red, which it would be if the earlier kind still held.
    PriceLook::ShowPrice(label, Price, enum_CostType::Gold);
    EXPECT_FALSE(isRedWith(0, Price));
    EXPECT_TRUE(isRedWith(Price, 0));
    // With the last argument set, the label doesn't turn red even when both sums are 0.
    PriceLook::ShowPrice(label, Price, enum_CostType::Coin, true); // paid by somebody else
    EXPECT_FALSE(isRedWith(0, 0));
    PriceLook::ShowPrice(label, Price, enum_CostType::Coin);
    // The text was changed past PriceLook, so the next news must not write 300 over it.
    label->SetText("무료");
    News::Tell(Refresh::Coins);
    EXPECT_EQ(label->GetText(), "무료") << "it is no price any more";

    // Merits are held as an item and not as a counter, so the news to send is Items. 300 of them
    // are enough for the price, 299 are one short.
    const auto merits = OwnSome(static_cast<int>(CoinItemIndex::Merits), Price);
    EXPECT_TRUE(PriceLook::ShowPrice(label, Price, enum_CostType::Merits));
    merits->qtx = Price - 1;
    News::Tell(Refresh::Items);
    EXPECT_EQ(label->GetColor(), Color::Red) << "money that lies in the bag";
}
