#include "ui/older/chat/OlderGmOrders.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/state/OperatorModes.h"
#include "map/MapManage.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Number = std::optional<int>;
constexpr int Unset = -1; // for a value that the order doesn't have

// The words behind the order's name. Two blanks in a row make an empty word.
struct Spoken {
    List<std::string> All;
    bool HasAny() const { return !All.Empty(); }
    Number At(int place) const { return All.Has(place) ? ParseNumber<int>(All[place]) : std::nullopt; }
    // An amount that may be left out; then it's the usual one.
    Number Amount(int place, int usual) const {
        if (!All.Has(place)) return usual;
        const Number amount = ParseNumber<int>(ReplaceAll(All[place], " ", ""));
        if (!amount) Log::Error("GM Msg FormatException");
        return amount;
    }
};

// The values that an order sends to the server.
struct OlderRequest {
    int Index = Unset, Count = Unset, Count2 = Unset;
    std::string Name;
};
using Answer = std::optional<OlderRequest>; // empty: nothing is sent
using OlderRule = std::function<Answer(const Spoken& words)>;
struct OlderOrder {
    int Id; // the order's number in the message to the server
    OlderRule Read;
};

// --- Forms that several orders share

OlderRule Bare(int count = Unset) {
    return [=](const Spoken&) { return OlderRequest{Unset, count}; };
}
constexpr int Lowest = std::numeric_limits<int>::min(), Highest = std::numeric_limits<int>::max();
OlderRule Index(int from = Lowest, int to = Highest) {
    return [=](const Spoken& words) -> Answer {
        const Number index = words.At(0);
        return index ? Answer(OlderRequest{std::clamp(*index, from, to)}) : std::nullopt;
    };
}
OlderRule Count(int from = Lowest, int times = 1) {
    return [=](const Spoken& words) -> Answer {
        const Number count = words.At(0);
        if (!count) return {};
        return OlderRequest{Unset, static_cast<int>(std::clamp<int64_t>(int64_t{*count} * times, from, Highest))};
    };
}
Answer TwoNumbers(const Spoken& words) {
    const Number first = words.At(0), second = words.At(1);
    return first && second ? Answer(OlderRequest{*first, *second}) : std::nullopt;
}
Answer ThreeNumbers(const Spoken& words) {
    const Number first = words.At(0), second = words.At(1), third = words.At(2);
    return first && second && third ? Answer(OlderRequest{*first, *second, *third}) : std::nullopt;
}
// Accepts the order only when one of these words follows it.
OlderRule With(std::vector<std::string_view> allowed) {
    return [=](const Spoken& words) -> Answer {
        const bool fits = words.HasAny() && std::find(allowed.begin(), allowed.end(), words.All[0]) != allowed.end();
        return fits ? Answer(OlderRequest()) : std::nullopt;
    };
}

// --- Orders with rules of their own

Answer Coins(const Spoken& words) {
    if (!words.HasAny()) return {};
    const Number amount = words.Amount(0, 0);
    return amount ? Answer(OlderRequest{Unset, *amount}) : std::nullopt;
}
Answer Item(const Spoken& words) {
    if (!words.HasAny()) return {};
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number typed = words.At(0);
    const auto* row = items.Find(typed ? *typed : items.GetItemIndex(ReplaceAll(words.All[0], "_", " ")));
    if (!row) return {};
    const Number count = words.Amount(1, row->IsEquipment() ? 0 : 1);
    return count ? Answer(OlderRequest{row->iItem_Index, *count}) : std::nullopt;
}
bool IsEightStone(int index) {
    return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(index);
}
bool IsGuardian(int index) {
    return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Contains(index);
}
OlderRule Known(bool (*isKnown)(int index)) {
    return [=](const Spoken& words) -> Answer {
        const Number index = words.At(0);
        if (!index || !isKnown(*index)) return {};
        const Number count = words.Amount(1, 1);
        return count ? Answer(OlderRequest{*index, *count}) : std::nullopt;
    };
}
Answer ToTile(const Spoken& words) {
    constexpr int Side = 512;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = words.At(0), x = words.At(1), y = words.At(2);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return {};
    return OlderRequest{*map, *x, *y};
}
Answer ToMainQuest(const Spoken& words) {
    const Number index = words.At(0);
    const auto* quest = index ? TextDataHolder::GetTextData_QuestInfo().Find(*index) : nullptr;
    return quest && quest->iQuest_Type == ToInt(QuestType_New::Main) ? Answer(OlderRequest{*index}) : std::nullopt;
}
Answer TrainingCave(const Spoken& words) {
    if (!words.HasAny()) return {};
    return OlderRequest{Unset, Unset, Unset, words.All[0]};
}

// --- Orders that the client carries out itself. The server still gets an empty request.

Answer Debug(const Spoken&) {
    const Ref<SceneObject>& panel = Game().PlayUIManager_->TestUIContainer;
    ShowPart(panel, !IsShown(panel));
    return OlderRequest();
}

// --- For pictures of the game

void HideNames(bool isHidden) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto names = own && own->HudCanvas ? own->HudCanvas->GetComponent<CanvasGroup>() : nullptr;
    if (names) names->SetAlpha(isHidden ? 0 : 1);
    const auto& screen = UIManager::instance->BaseScreenUI_;
    const auto chat = screen ? screen->MiniChattingUIContainer_ : nullptr;
    // the next line of the chat shows it again
    if (isHidden && chat && chat->canvasGroup) chat->canvasGroup->SetAlpha(0);
}
void HideScreen(bool isHidden) {
    PlayUIManager& root = *Game().PlayUIManager_;
    if (isHidden) {
        root.AllUIOff();
        ShowPart(root.Button_MainUIOn, true); // a button that brings the screen back
    }
    ShowPart(root.MainUIContainer_, !isHidden);
}
void SetFilming(int mode, bool isOn) {
    Game().bOperator[mode] = isOn;
    if (mode == OperatorMode::WithoutNames) HideNames(isOn);
    if (mode == OperatorMode::WithoutScreen) HideScreen(isOn);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (mode == OperatorMode::WithoutHimself && own) own->Dress();
}
// Using the order once hides something, using it again shows it.
OlderRule Film(int mode) {
    return [=](const Spoken&) -> Answer {
        if (!Game().bOperator[OperatorMode::IsOne]) return {};
        SetFilming(mode, !Game().bOperator[mode]);
        return OlderRequest();
    };
}
Answer FilmWithoutAll(const Spoken&) {
    if (!Game().bOperator[OperatorMode::IsOne]) return {};
    for (int mode = OperatorMode::WithoutNames; mode < OperatorMode::All; ++mode) SetFilming(mode, true);
    return OlderRequest();
}

// The word that an operator types, the number that the server gets, and how the words behind it are read. Comments
// translate the word. What the order does is up to the server.
const std::unordered_map<std::string_view, OlderOrder>& Orders() {
    static const auto orders = [] {
        std::unordered_map<std::string_view, OlderOrder> all{
            {"동접", {0, Bare()}},                  // how many players are online
            {"엽전", {1, Coins}},                   // coins
            {"팔괘석", {3, Known(IsEightStone)}},   // an eight stone
            {"메인퀘스트", {5, ToMainQuest}},       // goes to a main quest
            {"pk", {6, Count()}},                   // fights between players
            {"퀘스트초기화", {7, Index()}},         // begins a quest again
            {"레벨", {8, Index(1, 1000)}},          // level
            {"경험치배율", {10, Index()}},          // multiplies experience
            {"특수지역초기화", {15, Bare()}},       // resets the time in special areas
            {"누적접속이벤트초기화", {16, Bare()}}, // resets the event for long playing
            {"공식", {20, Bare()}},
            {"점령지입찰", {21, ThreeNumbers}}, // bids for a strong point
            {"점령지확정", {22, Index()}},      // decides who attacks a strong point
            {"점령지마감", {23, Index()}},      // ends the bids for a strong point
            {"전투시작", {24, Index()}},        // begins the battle for a strong point
            {"점령지주인", {25, Index()}},      // decides who owns a strong point
            {"점령지워프", {26, TwoNumbers}},   // goes to a strong point
            {"점령지강화", {27, TwoNumbers}},   // strengthens a strong point
            {"점령지전투준비", {28, Index()}},  // prepares the battle for a strong point
            {"다음", {29, Bare(0)}},            // goes on to the next phase
            {"서버시간분", {29, Count(0, 60)}}, // the server's time, in minutes
            {"투명", {30, Bare(0)}},            // makes invisible
            {"월드공성다시", {34, Bare()}},     // repeats the siege between servers
            {"월드이동", {36, Bare()}},         // goes to the world server
            {"신수", {41, Known(IsGuardian)}},  // a divine beast
            {"지명도", {42, Index()}},          // fame
            {"소환", {43, Index()}},            // summons a player
            {"50", {50, Bare()}},
            {"경매", {51, With({"다음"})}},   // brings the auction to its next phase
            {"수련동굴", {52, TrainingCave}}, // the training cave
            {"무적", {53, Index()}},          // makes invulnerable
            {"랭킹", {91, Index()}},          // rankings
            {"살수", {OperatorOrder::MakeVillain, Index()}},
            {"디버그", {OperatorOrder::OnOwnScreen, Debug}}, // shows or hides the developers' panel
            // For filming: these hide names, the screen, the player himself, or all of them.
            {"촬영1", {OperatorOrder::OnOwnScreen, Film(OperatorMode::WithoutNames)}},
            {"촬영2", {OperatorOrder::OnOwnScreen, Film(OperatorMode::WithoutScreen)}},
            {"촬영3", {OperatorOrder::OnOwnScreen, Film(OperatorMode::WithoutHimself)}},
            {"촬영4", {OperatorOrder::OnOwnScreen, FilmWithoutAll}},
        };
        const auto add = [&](std::initializer_list<const char*> names, const OlderOrder& order) {
            for (const char* name : names) all[name] = order;
        };
        add({"Item", "ITEM", "item", "아이템"}, {2, Item});
        add({"Warp", "warp", "워프", "이동"}, {4, ToTile});
        add({"Test", "test", "TEST", "테스트"}, {9, Index(1, 1000)});
        add({"TIMEMIN", "timemin", "시간분"}, {31, Count(0)});
        add({"quiz", "퀴즈", "QUIZ", "Quiz"}, {OperatorOrder::Declare, With({"시작", "Start", "start", "START"})});
        return all;
    }();
    return orders;
}
} // namespace

bool OlderGmOrders::Run(const std::string& text) {
    List<std::string> parts = Split(text, " ");
    if (parts.Count() < 2) return false;
    Spoken words;
    for (int i = 2; i < parts.Count(); ++i) words.All.Add(parts[i]);
    const auto known = Orders().find(parts[1]);
    const OlderOrder order = known != Orders().end() ? known->second : OlderOrder{Unset, Bare()};
    const Answer request = order.Read(words);
    if (!request) return false;
    Game().networkMain->SendGMChat(order.Id, request->Index, request->Count, request->Count2, request->Name);
    return true;
}
