/*
 * Carries out the orders that an operator types into the older chat window, turning them into
 * requests for the server. Run cuts the text at spaces, looks up the second word in the table from
 * Orders and hands the words behind it to that entry's rule. The rule checks them and gives back a
 * Request, or nothing when they don't fit; Run adds the order's number and sends it. Orders for
 * the client's own screen do their work inside the rule. The filming orders among them share the
 * flags in bOperator, which EndFilming clears.
 */
#include "ui/older/chat/OlderGmOrders.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/state/OperatorModes.h"
#include "map/MapManage.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/GmRules.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using GmRules::Least, GmRules::Most, GmRules::NotSet, GmRules::Number, GmRules::Order, GmRules::Request;

// What an order sends, without the order's own number; empty: nothing is sent.
using Answer = std::optional<Request>;
using OlderRule = std::function<Answer(const Order& order)>;
// Read may already change something on the client, so it has to be called just once for an order.
struct OlderWord {
    std::optional<OlderOrder> Sends; // empty: the client carries it out itself
    OlderRule Read;
};

// An amount that may be left out; then it's the usual one.
Number AmountAt(const Order& order, int place, int usual) {
    // Only a missing amount becomes the usual one. A word that isn't a number gives an empty
    // result, on which the callers refuse the whole order.
    const Number amount = order.Has(place) ? order.At(place) : usual;
    if (!amount) Log::Error("{}", GmRules::FormatError);
    return amount;
}

// --- Forms that several orders share

OlderRule Bare(int count = NotSet) {
    // Words typed behind such an order are ignored.
    return [=](const Order&) { return Request{.Count = count}; };
}
OlderRule Index(int from = Least, int to = Most) {
    return [=](const Order& order) -> Answer {
        const Number index = order.At(1);
        // A number out of range is moved to the nearest limit, not refused: with the limits 1 and
        // 1000, 5000 sends 1000 and 0 sends 1. Only a missing or unreadable number refuses the
        // order.
        return index ? Answer(Request{.Index = std::clamp(*index, from, to)}) : std::nullopt;
    };
}
OlderRule Count(int from = Least, int times = 1) {
    return [=](const Order& order) -> Answer {
        const Number count = order.At(1);
        if (!count) return {};
        // Multiplied in 64 bits and limited before the cast, so that a large number can't
        // overflow. With times at 60 and from at 0, 3 sends 180, -5 sends 0, and 40000000 would
        // make 2400000000, which becomes Most.
        return Request{.Count = static_cast<int>(std::clamp<int64_t>(int64_t{*count} * times, from, Most))};
    };
}
Answer TwoNumbers(const Order& order) {
    // Both numbers have to be there; they are sent as typed, without limits.
    const Number first = order.At(1), second = order.At(2);
    return first && second ? Answer(Request{.Index = *first, .Count = *second}) : std::nullopt;
}
Answer ThreeNumbers(const Order& order) {
    const Number first = order.At(1), second = order.At(2), third = order.At(3);
    if (!first || !second || !third) return {};
    return Request{.Index = *first, .Count = *second, .Count2 = *third};
}
// Accepts the order only when one of these words follows it.
OlderRule With(std::vector<std::string_view> allowed) {
    // The rule holds its own copy of the list, but the views in it still point to the caller's
    // text. That text has to live as long as the table, as literals do.
    return [=](const Order& order) -> Answer {
        const bool fits = order.Has(1) && std::find(allowed.begin(), allowed.end(), order.Word(1)) != allowed.end();
        // The word only permits the order; it isn't sent.
        return fits ? Answer(Request()) : std::nullopt;
    };
}

// --- Orders with rules of their own

Answer Coins(const Order& order) {
    // Without this check AmountAt would take a missing amount as 0 and the order would be sent.
    if (!order.Has(1)) return {};
    const Number amount = AmountAt(order, 1, 0);
    return amount ? Answer(Request{.Count = *amount}) : std::nullopt;
}
Answer Item(const Order& order) {
    if (!order.Has(1)) return {};
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number typed = order.At(1);
    // A number is taken as the item's index, anything else as its name. Run cuts the text at
    // spaces, so a name is typed with underscores: Red_Potion is looked up as "Red Potion".
    const auto* row = items.Find(typed ? *typed : items.GetItemIndex(ReplaceAll(order.Word(1), "_", " ")));
    if (!row) return {};
    const Number count = AmountAt(order, 2, row->IsEquipment() ? 0 : 1);
    return count ? Answer(Request{.Index = row->iItem_Index, .Count = *count}) : std::nullopt;
}
bool IsEightStone(int index) {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(index);
}
bool IsGuardian(int index) {
    return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Contains(index);
}
// Makes a rule for things listed in a table: an index that isKnown rejects is never sent. The
// count is 1 when left out and has no limits otherwise.
OlderRule Known(bool (*isKnown)(int index)) {
    return [=](const Order& order) -> Answer {
        const Number index = order.At(1);
        if (!index || !isKnown(*index)) return {};
        const Number count = AmountAt(order, 2, 1);
        return count ? Answer(Request{.Index = *index, .Count = *count}) : std::nullopt;
    };
}
Answer ToTile(const Order& order) {
    constexpr int Side = 512;
    // Both ends belong to the range: 512 is accepted, 513 refuses the order. Tiles aren't moved to
    // the limit as in Index, and a missing number fails here as well.
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = order.At(1), x = order.At(2), y = order.At(3);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return {};
    return Request{.Index = *map, .Count = *x, .Count2 = *y};
}
Answer ToMainQuest(const Order& order) {
    const Number index = order.At(1);
    const auto* quest = index ? TextDataHolder::GetTextData_QuestInfo().Find(*index) : nullptr;
    if (!quest || quest->iQuest_Type != ToInt(QuestType_New::Main)) return {};
    // Changes the client's side before the request goes out, so it has to come after the check
    // that this is a main quest.
    GmRules::GoInStory(*quest);
    return Request{.Index = *index};
}
Answer TrainingCave(const Order& order) {
    return order.Has(1) ? Answer(Request{.Name = order.Word(1)}) : std::nullopt;
}

// --- Orders that the client carries out itself. The server still gets an empty request.

Answer Debug(const Order&) {
    const Ref<SceneObject>& panel = Game().PlayUIManager_->TestUIContainer;
    ShowPart(panel, !IsShown(panel));
    // An empty Answer would make Run report failure, and the typed text would stay in the field.
    return Request();
}

// --- For pictures of the game

void HideNames(bool isHidden) {
    const Ref<PC> own = OwnCharacter();
    const auto names = own && own->HudCanvas ? own->HudCanvas->GetComponent<CanvasGroup>() : nullptr;
    // The names are only made transparent, so showing them again needs no more than the old alpha.
    if (names) names->SetAlpha(isHidden ? 0 : 1);
    const auto& screen = UIManager::instance->BaseScreenUI_;
    const auto chat = screen ? screen->MiniChattingUIContainer_ : nullptr;
    // the next line of the chat shows it again
    if (isHidden && chat && chat->canvasGroup) chat->canvasGroup->SetAlpha(0);
}
void HideScreen(bool isHidden) {
    PlayUIManager& root = *Game().PlayUIManager_;
    if (isHidden) root.AllUIOff();
    // Comes after AllUIOff, so that the button is visible in the end whatever that call hides.
    // Without it the player would have no button to return with.
    ShowPart(root.Button_MainUIOn, isHidden); // ends all filming
    ShowPart(root.MainUIContainer_, !isHidden);
}
void SetFilming(int mode, bool isOn) {
    // Set before the screen is changed, so that whatever runs below finds the new state.
    // ChatDataAdd reads the flag for names too, and keeps no lines while it is on.
    Game().bOperator[mode] = isOn;
    if (mode == OperatorMode::WithoutNames) HideNames(isOn);
    if (mode == OperatorMode::WithoutScreen) HideScreen(isOn);
    const Ref<PC> own = OwnCharacter();
    // Dress runs for both directions, since it isn't told whether the mode goes on or off.
    if (mode == OperatorMode::WithoutHimself && own) own->Dress();
}
void SetAllFilming(bool isOn) {
    // Relies on the order of the values in OperatorMode: whatever stands between WithoutNames and
    // Count is switched along with the filming modes.
    for (int mode = OperatorMode::WithoutNames; mode < OperatorMode::Count; ++mode) SetFilming(mode, isOn);
}
// Using the order once hides something, using it again shows it.
OlderRule Film(int mode) {
    return [=](const Order&) -> Answer {
        // Asked at each use, because the rule itself is made only once, together with the table.
        if (!Game().bOperator[OperatorMode::IsOne]) return {};
        SetFilming(mode, !Game().bOperator[mode]);
        return Request();
    };
}
Answer FilmWithoutAll(const Order&) {
    if (!Game().bOperator[OperatorMode::IsOne]) return {};
    // This order doesn't switch back when used again. The modes end through EndFilming, or one by
    // one through their own orders.
    SetAllFilming(true);
    return Request();
}

// The word that an operator types, the order that the server gets, and how the words behind it are read. What the order
// does is up to the server.
const std::unordered_map<std::string_view, OlderWord>& Orders() {
    // Built at the first call and kept from then on. The keys are views, so they have to be
    // literals or other text that lasts as long.
    static const auto orders = [] {
        using enum OlderOrder;
        constexpr auto OnOwnScreen = std::nullopt;
        std::unordered_map<std::string_view, OlderWord> all{
            {"동접", {TellPlayers, Bare()}},
            {"엽전", {GiveCoins, Coins}},
            {"팔괘석", {GiveEightStone, Known(IsEightStone)}},
            {"메인퀘스트", {GoInStory, ToMainQuest}},
            {"pk", {SwitchFights, Count()}},
            {"퀘스트초기화", {RestartQuest, Index()}},
            {"레벨", {RaiseLevel, Index(1, 1000)}},
            {"경험치배율", {MultiplyExp, Index()}},
            {"특수지역초기화", {ResetSpecialAreas, Bare()}},
            {"누적접속이벤트초기화", {ResetLongPlay, Bare()}},
            {"공식", {Formula, Bare()}},
            {"점령지입찰", {BidForPoint, ThreeNumbers}},
            {"점령지확정", {ChooseAttacker, Index()}},
            {"점령지마감", {EndBids, Index()}},
            {"전투시작", {BeginBattle, Index()}},
            {"점령지주인", {ChooseOwner, Index()}},
            {"점령지워프", {WarpToPoint, TwoNumbers}},
            {"점령지강화", {StrengthenPoint, TwoNumbers}},
            {"점령지전투준비", {PrepareBattle, Index()}},
            {"다음", {GoOn, Bare(0)}},
            {"서버시간분", {GoOn, Count(0, 60)}}, // minutes
            {"투명", {BeInvisible, Bare(0)}},
            {"월드공성다시", {RepeatServerSiege, Bare()}},
            {"월드이동", {GoToWorldServer, Bare()}},
            {"신수", {GiveGuardian, Known(IsGuardian)}},
            {"지명도", {GiveFame, Index()}},
            {"소환", {SummonPlayer, Index()}},
            {"50", {Fifty, Bare()}},
            {"경매", {GoOnWithAuction, With({"다음"})}},
            {"수련동굴", {OpenTrainingCave, TrainingCave}},
            {"무적", {BeInvulnerable, Index()}},
            {"랭킹", {ShowRankings, Index()}},
            {"살수", {MakeVillain, Index()}},
            {"디버그", {OnOwnScreen, Debug}}, // shows or hides the developers' panel
            // For filming: these hide names, the screen, the player himself, or all of them.
            {"촬영1", {OnOwnScreen, Film(OperatorMode::WithoutNames)}},
            {"촬영2", {OnOwnScreen, Film(OperatorMode::WithoutScreen)}},
            {"촬영3", {OnOwnScreen, Film(OperatorMode::WithoutHimself)}},
            {"촬영4", {OnOwnScreen, FilmWithoutAll}},
        };
        // Lets several spellings share one order. Upper and lower case count as different, so a
        // spelling that isn't listed is an unknown order; a word that is already in the table
        // would be replaced.
        const auto add = [&](std::initializer_list<const char*> names, const OlderWord& order) {
            for (const char* name : names) all[name] = order;
        };
        add({"Item", "ITEM", "item", "아이템"}, {GiveItem, Item});
        add({"Warp", "warp", "워프", "이동"}, {Warp, ToTile});
        add({"Test", "test", "TEST", "테스트"}, {Test, Index(1, 1000)});
        // Sends the number as typed, unlike the order above that multiplies its minutes by 60.
        add({"TIMEMIN", "timemin", "시간분"}, {SetMinutes, Count(0)});
        add({"quiz", "퀴즈", "QUIZ", "Quiz"}, {BeginQuiz, With({"시작", "Start", "start", "START"})});
        return all;
    }();
    return orders;
}
} // namespace

void OlderGmOrders::EndFilming() {
    // Asks neither for an operator nor whether a mode is on: the names and the main screen are
    // shown in either case.
    SetAllFilming(false);
}

// SendChat comes here when GmConsole::RunForBoth hasn't taken the order, and empties the field
// only on true. If the second word is 레벨 and 1500 follows, the rule limits the number and
// RaiseLevel is sent with the index 1000.
bool OlderGmOrders::Run(const std::string& text) {
    const List<std::string> parts = Split(text, " ");
    if (parts.Count() < 2) return false;
    const auto known = Orders().find(parts[1]);
    if (known == Orders().end()) { // the server answers that it can't be done
        Request{.Numbers = OrderList::None}.Send();
        return true;
    }
    Order order;
    // The first two words are left out, so place 1 in the rules is the first word behind the
    // order.
    for (int i = 2; i < parts.Count(); ++i) order.Values.Add(parts[i]);
    const auto& [sends, read] = known->second;
    Answer request = read(order);
    // Nothing is sent, and the text stays in the field, where the operator can correct it.
    if (!request) return false;
    request->Type = sends ? ToInt(*sends) : int{OperatorOrder::OnOwnScreen};
    // The type comes from one of two enums, so the request also has to say which list its number
    // belongs to.
    request->Numbers = sends ? OrderList::OlderChat : OrderList::Console;
    request->Send();
    return true;
}
