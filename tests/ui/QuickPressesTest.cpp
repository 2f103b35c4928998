// What presses do that follow each other within a moment: most controls take a double press for one, and what is meant
// to be pressed quickly counts each time.
#include "ui/npc/NpcTalkFixture.h"

#include "ItemNumbers.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
#include "ui/hud/dialogs/InputDialogs.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/quests/ListItem_Reserch.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/UICon_Store.h"
#include "ui/social/PVPBookCon_Record.h"
#include "ui/social/UICon_PVPBook.h"

namespace {
using Kind = enum_UICon;

// Runs one test for each row of a table. A row names a method that sets up a window, a talk or a
// list, taps one place several times through PressQuickly and returns a number for what came of
// it, which the test compares with the row's result. Where quick presses are meant, the number
// grows with them; where a double press should count once, a second effect would undo or repeat
// the first and change the number. Things and data are prepared before their window opens, and
// Open forgets what was sent until then.
class QuickPresses;
struct Spot {
    // Becomes part of the test's name, so it has to be unique and may hold only letters, digits
    // and underscores.
    const char* Name;
    int (QuickPresses::*Press)(); // tells what the presses have done
    int Result;
};

// The methods for the table are public because the table takes their addresses from outside the
// class. GoogleTest makes a new object for each row, so nothing carries over in its members.
class QuickPresses : public NpcTalkFixture, public testing::WithParamInterface<Spot> {
protected:
    static constexpr int Hare = 2001;

    void SetUp() override {
        NpcTalkFixture::SetUp();
        // Room, weight and money to spare, so that these limits don't decide what a press does.
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        Game().money = 1'000'000;
    }
    // Presses the same spot again and again, as fast as fingers can. The server is near: it answers each press at once.
    static void PressQuickly(const Ref<SceneObject>& control, int times, const std::function<void()>& answer = {}) {
        // Gives a window that has just opened time to settle before the control is looked for on
        // the screen.
        Pass(1);
        // ButtonOf and CellOf return null when they find nothing, which fails here before it is
        // dereferenced. The assertion leaves only this function; the calling method goes on.
        ASSERT_TRUE(control && Pointer::Reaches(*control));
        // The point is taken once, so later presses land there even when the control has moved or
        // something else has come to lie there.
        PressQuickly(MiddleOf(*control), times, answer);
    }
    // Each press takes six frames of 0.02, so five presses take 0.6 in all. Unlike the overload
    // for a control, this one doesn't wait first, so calls in a row keep the quick rhythm.
    static void PressQuickly(Vector2 point, int times, const std::function<void()>& answer = {}) {
        for (int press = 0; press < times; ++press) {
            Input::Tap(point);
            App::RunFrames(2, 0.02);
            // The answer arrives after the tap has been handled and before the requests end, as it
            // would from a server.
            if (answer) answer();
            Requests::EndAll(RequestEnd::Answered);
            App::RunFrames(4, 0.02);
        }
    }
    template <typename Window>
    Window& Open(Kind kind) {
        // The qualified name is needed because this method hides the one of the base.
        const Ref<Window> window = WindowFixture::Open<Window>(kind);
        Requests::EndAll(RequestEnd::Answered);
        Pass(1);
        // What the window sent while opening must not count among the messages that the presses
        // cause.
        Sent().Clear();
        return *window;
    }
    // The button with these words.
    static Ref<SceneObject> ButtonOf(const Component& window, std::string_view words) {
        // Takes the first button whose label has exactly these words.
        for (const Ref<Button>& button : window.Object().GetComponentsInChildren<Button>())
            if (const auto label = button->Object().GetComponentInChildren<Text>(); label && label->GetText() == words)
                return &button->Object();
        return nullptr;
    }
    // The cell of the bag with this thing.
    Ref<SceneObject> CellOf(const std::shared_ptr<ItemLiveData_New>& item) {
        // The bag must be open. Cells are compared by the very item they show, so another stack of
        // the same kind doesn't match.
        for (const Ref<ListItem_Item_S>& cell : manager->Find<UICon_Inven>(Kind::UICon_Inven)->list_itemList)
            if (cell->itemIcon->LiveData == item) return &cell->Object();
        return nullptr;
    }

public:
    // --- What is meant to be pressed quickly

    int StepsOfANumber() {
        // With 250 in the bag, five steps up from 0 stay far below what is there.
        const auto hides = OwnSome(Hide, 250);
        auto& dialog = Open<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx);
        dialog.Open(std::make_shared<StragyClass_SingleUse_FromInven>([](bool, uint64_t, int) {}, hides->unique), hides,
                    {.StartValue = 0, .MinValue = 0});
        PressQuickly(ButtonOf(dialog, "+"), 5);
        // A text that isn't a number gives -1, which can't be taken for a count of steps.
        return ParseNumberOr<int>(dialog.Text_CurValue->GetText(), -1);
    }
    int PagesOfTheServer() {
        const auto& book = Open<UICon_PVPBook>(Kind::UICon_PVPBook);
        SP_KillingBook_List page;
        // The last page lies beyond what five presses reach, so there is a next one each time.
        page.i32PageEnd = 9;
        page.m_KillingBookList[0].m_TargetName = "임꺽정";
        page.m_KillingBookList[0]._ui32Unique = 1;
        page.m_KillingBookList[0]._ui32TimeStamp = 1'700'000'000;
        Arrives(page);
        // Each press gets the next page as its answer; without it the book would stay where it is.
        const auto answer = [&] {
            ++page.i32CurrentPage;
            Arrives(page);
        };
        PressQuickly(&book.pVPBookCon_Record->_NextPageBtn->Object(), 5, answer);
        return SentAmongOthers<CP_KillingBook_List>().Count();
    }
    int LinesOfATalk() { // each is a talk of its own, as in quests
        Line(GuardCalls).strNPCTalk_Talk = "하나";
        GoOnTalking();
        Pass(1);
        for (int press = 0; press < 5; ++press) {
            // The overload for a point is used on purpose: the one for a control would wait before
            // each press. So a round takes 6 + 7 = 13 frames, or 0.26.
            PressQuickly(MiddleOf(*talk->Object().FindBelow("Button_Field")), 1);
            App::RunFrames(7, 0.02); // the talk fades, and the next one is written
        }
        return toldBefore;
    }
    void GoOnTalking() {
        // The end of a talk counts it and starts the same talk again, so there is something to
        // press each time, and toldBefore tells how many presses have ended one.
        talk->NpcTalkStart_Many({GuardCalls}, [this] {
            ++toldBefore;
            GoOnTalking();
        });
    }
    int LastPageOfATalk() { // where the arrow isn't pressed any more, but the field behind it
        Line(GuardCalls).strNPCTalk_Talk = "하나^@둘";
        talk->NpcTalkStart_Many({GuardCalls}, nullptr);
        PressQuickly(&talk->_Button_Next_Talk->Object(), 3);
        Pass(0.5);
        // Gives 1 when the talk is closed. The half second before leaves it time to go.
        return !IsOpen();
    }
    int RewardsInARow() {
        // Five rewards wait and three presses close three of them, so the fourth is on show. A
        // lost press would leave 3 there, and one too many would bring 5.
        for (const char* title : {"1", "2", "3", "4", "5"}) manager->_List_RewardData.Add({._strMainTitle = title});
        manager->RewardDelaySaveCall();
        const auto reward = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        PressQuickly(reward->Button_Confirm, 3);
        return ParseNumberOr<int>(reward->Text_MainTitle->GetText(), 0);
    }
    int SomebodyNear() {                 // who is chosen, and then attacked
        Person(Hare).iNPC_HP_BossUI = 1; // the bar that comes into view when it is chosen changes nothing
        npc->npcInfo->Index = Hare;
        net->currentOrder = ProcessOrder::regen; // he stands on a map
        npc->GridLayoutGroup = SceneObject::Create("Name");
        Game()._FieldObjectManage->AddSearched(npc, 2);
        // The order matters: the tracker has to be open at the tab of targets before its list is
        // filled, and only then does its first line stand for this person.
        screen->questTapCon->OnOff(true);
        screen->questTapCon->ShowTab(QuestTapCon::TargetTab);
        screen->questTapCon->Update_ReserchCon();
        // The first press chooses the person and the second one attacks, so here both have to
        // count.
        PressQuickly(&screen->questTapCon->listItem_Reserch[0]->Object(), 2);
        return Game().playerControl->AttackButtonStatus();
    }
    int ThingInTheBag() { // its details open in place of another one's, and then it is used
        const auto potion = OwnSome(Potion, 5), other = OwnSome(Hide, 1);
        Open<UICon_Inven>(Kind::UICon_Inven);
        // Opens the details of the hide, so that the first press on the potion has to replace them
        // rather than open them afresh.
        PressQuickly(CellOf(other), 1);
        // One press for the details and one for the use make a single message.
        PressQuickly(CellOf(potion), 2);
        return SentAmongOthers<CP_ItemUse>().Count();
    }
    int NextFoe() { // each press tells that there is none
        int presses = 0;
        ShowToasts();
        const auto images = screen->Object().GetComponentsInChildren<Image>();
        const auto icon =
            std::ranges::find(images, "Icon_Target", [](const auto& image) { return image->SpriteName(); });
        const auto button = (*icon)->Object().GetComponentInParent<Button>();
        // Counts beside the button's own listeners, so a tap that the button ignores isn't
        // counted.
        button->OnClick.Add([&] { ++presses; });
        PressQuickly(&button->Object(), 5);
        return presses;
    }

    int StoneToWear() { // it is told of first
        // The first press shows the stone and the second one wears it, so one message is sent.
        PressQuickly(&OpenStones(Enum_Zodiac::Change).infinitScroll->list_ListItem[0]->Object(), 2);
        return SentAmongOthers<CP_EQUIP_ZODIACSTONE>().Count();
    }
    int StonesToJoin() { // after the two that can be spared, others of this grade come to lie there
        const auto& window = OpenStones(Enum_Zodiac::Synthesis);
        // The first two presses each add a stone. The third hits whatever has moved to this place
        // and must add nothing, so the result stays 2.
        PressQuickly(&window.infinitScroll->list_ListItem[0]->Object(), 3);
        return window.SynthesisCon->List_SynthesisMaterials().Count();
    }
    UICon_ZodiacStone& OpenStones(Enum_Zodiac tab) {
        Game().List_Zodiac_RegistData = List<int>::Sized(Zodiac::Slots + 1);
        Game().Zodiac_SlotData = List<int>::Sized(Zodiac::Slots);
        // The stones have to be there before the window opens and lists them.
        for (int stone : {203, 202})
            Game().Dic_Zodiac_HoldData.Set(stone, std::make_shared<Zodiac_HoldInfo>(Zodiac_HoldInfo{stone, 3}));
        auto& window = Open<UICon_ZodiacStone>(Kind::UICon_ZodiacStone);
        window.ClickMainTab(ToInt(tab));
        // Ends what the change of the tab may have asked for, so that it doesn't wait while the
        // presses come.
        Requests::EndAll(RequestEnd::Answered);
        return window;
    }

    // --- What a double press leaves open, or ticked

    int RewardAfterATalk() {
        // Serves twice: first to learn where the button of the reward lies, then as what happens
        // when the talk ends.
        const auto give = [this] {
            manager->_List_RewardData.Add({._strMainTitle = "1"});
            manager->RewardDelaySaveCall();
        };
        give();
        const auto reward = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        Pass(1);
        // Has to be measured while the window is still open.
        const Vector2 button = MiddleOf(*reward->Button_Confirm);
        reward->Close();
        Line(GuardCalls).strNPCTalk_Talk = "하나";
        talk->NpcTalkStart_Many({GuardCalls}, give);
        Pass(1);
        PressQuickly(button, 2); // the first one completes the page
        // The second press has ended the talk and brought up the reward under the finger. This one
        // follows at the same pace and must not close it unread, so the result is 1.
        PressQuickly(button, 1);
        return IsShown(reward);
    }

    int PanelThatTheButtonCloses() {
        auto& window = Open<UICon_GyeongMaek>(Kind::UICon_GyeongMaek);
        // The button opens and closes the panel, so a second press that counted would leave it
        // shut. Its label comes from the translations, as the window's does.
        PressQuickly(ButtonOf(window, GameMain::GetTranslationFile("SYSTEM.BASE.PERCENT")), 2);
        return IsShown(window.Obj_Percentage);
    }
    int BoxToTick() {
        manager->ConfirmWin_Check([](bool, bool) {}, "", "", "", "", false);
        const auto question = Shown<UICon_Confirm_Check>(Kind::UICon_Confirm_Check);
        // A second press that counted would take the tick away again.
        PressQuickly(&question->obj_CheckBox->GetComponentInParent<Button>()->Object(), 2);
        return IsShown(question->obj_CheckBox);
    }
    int ThingsThatAreGathered() {
        const auto hat = Own(Hat);
        Open<UICon_Inven>(Kind::UICon_Inven).ClickScrap();
        Pass(1);
        // Once the bag gathers things, a press puts the hat on the list; the second one must not
        // take it off again.
        PressQuickly(CellOf(hat), 2);
        return BulkWindow()->IsOnList(hat);
    }
    int GearToEnhance() {
        const auto sword = Own(Sword);
        auto& window = Open<UICon_Upgrade>(Kind::UICon_Upgrade);
        PressQuickly(&window.GetListItem(sword->unique)->Object(), 2);
        // The sword has to be still chosen after both presses.
        return window.UpgradeCon->Target() == sword;
    }
    int ThingsOfADeal() { // the second one comes to lie where the first was
        const auto hides = OwnSome(Hide, 9), potions = OwnSome(Potion, 9);
        auto& store = OpenStore();
        // Two stacks lie in the deal, 5 of each 9. The double press takes out the first, and the
        // other moves up to its place; if both presses counted, none would be left instead of 1.
        for (const auto& stack : {hides, potions}) store.DeadItemAdd(5, 0, stack->unique);
        PressQuickly(&store.NpcShopDealListItem[0]->Object(), 2);
        return store.DealItemList.Count();
    }
    int ThingsToSell() {
        Own(Hat);
        auto& store = OpenStore();
        store.ClickAllSellMode(true);
        // One press chooses the hat for sale; a second one that counted would drop it and give 0.
        PressQuickly(&store._InvenScroll->list_ListItem[0]->Object(), 2);
        return store._Dic_AllSell.Count();
    }
    UICon_Store& OpenStore() {
        // The store needs a merchant to open, so it doesn't go through Open. Waiting and ending
        // the requests are repeated here for that reason, but the sent messages aren't cleared.
        manager->UIOpen_Store(Unique, Herbalist);
        Pass(1);
        Requests::EndAll(RequestEnd::Answered);
        return *manager->Find<UICon_Store>(Kind::UICon_Store);
    }
    int TrackerByItsTab() {
        // Starts closed, so that the first press on the tab opens the tracker and a second one
        // that counted would close it again.
        screen->questTapCon->OnOff(false);
        PressQuickly(&screen->questTapCon->Image_Back_Of_Btn[QuestTapCon::PartyTab]->Object(), 2);
        return screen->questTapCon->_bIsOn_Real;
    }

    int toldBefore = 0; // talks that a press has ended
};
} // namespace

TEST_P(QuickPresses, DoWhatIsMeant) {
    // The method is called through its pointer on this very object, after SetUp has run.
    EXPECT_EQ((this->*GetParam().Press)(), GetParam().Result);
}
// A new spot needs a public method without parameters that returns an int, and a row here. Choose
// a number that differs both when a press is lost and when one counts too often.
INSTANTIATE_TEST_SUITE_P(On, QuickPresses,
                         testing::Values(Spot{"StepsOfANumber", &QuickPresses::StepsOfANumber, 5},
                                         Spot{"PagesOfTheServer", &QuickPresses::PagesOfTheServer, 5},
                                         Spot{"LinesOfATalk", &QuickPresses::LinesOfATalk, 5},
                                         Spot{"LastPageOfATalk", &QuickPresses::LastPageOfATalk, 1},
                                         Spot{"RewardsInARow", &QuickPresses::RewardsInARow, 4},
                                         Spot{"SomebodyNear", &QuickPresses::SomebodyNear, 1},
                                         Spot{"ThingInTheBag", &QuickPresses::ThingInTheBag, 1},
                                         Spot{"NextFoe", &QuickPresses::NextFoe, 5},
                                         Spot{"StoneToWear", &QuickPresses::StoneToWear, 1},
                                         Spot{"StonesToJoin", &QuickPresses::StonesToJoin, 2},
                                         Spot{"RewardAfterATalk", &QuickPresses::RewardAfterATalk, 1},
                                         Spot{"PanelThatTheButtonCloses", &QuickPresses::PanelThatTheButtonCloses, 1},
                                         Spot{"BoxToTick", &QuickPresses::BoxToTick, 1},
                                         Spot{"ThingsThatAreGathered", &QuickPresses::ThingsThatAreGathered, 1},
                                         Spot{"GearToEnhance", &QuickPresses::GearToEnhance, 1},
                                         Spot{"ThingsOfADeal", &QuickPresses::ThingsOfADeal, 1},
                                         Spot{"ThingsToSell", &QuickPresses::ThingsToSell, 1},
                                         Spot{"TrackerByItsTab", &QuickPresses::TrackerByItsTab, 1}),
                         [](const testing::TestParamInfo<Spot>& spot) { return std::string(spot.param.Name); });
