/*
 * Turns a typed order into one numbered request and sends it with SendGMChat. Run splits the text
 * at blanks, takes the second part as the order's name, looks up its rule and hands it the
 * remaining words. A rule either fills a Request or returns none, and then nothing is sent and Run
 * returns false. Most rules come from a few makers such as Index or Count, which return a function
 * with the type and limits bound in. Debug and Film also change the client's own screen before
 * they answer.
 */
#include "ui/chat/OlderGmOrders.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Number = std::optional<int>;
constexpr int NotSet = -1;

// What follows the order's name; two blanks leave an empty word.
struct Words {
    // Place 0 is the first word after the order's name, not the name itself.
    List<std::string> All;
    bool Has(int count) const { return All.Count() >= count; }
    // A missing word and one that is no number look the same to the caller: both give none.
    Number At(int place) const { return All.Has(place) ? ParseNumber<int>(All[place]) : std::nullopt; }
    // An amount that may be left out.
    Number Amount(int place, int usual) const {
        // Only a missing word gives the usual amount. A word that is there but is no number gives
        // none, so the rule sends nothing instead of falling back.
        if (!All.Has(place)) return usual;
        const Number amount = ParseNumber<int>(ReplaceAll(All[place], " ", ""));
        if (!amount) Log::Error("GM Msg FormatException");
        return amount;
    }
};

struct Request {
    // The rules share these fields for different things: Warp puts x into Count and y into Count2.
    // Fields a rule leaves alone go out as -1.
    int Type = NotSet, Index = NotSet, Count = NotSet, Count2 = NotSet;
    std::string Name;
};
using Answer = std::optional<Request>; // none: nothing is sent
using Rule = std::function<Answer(const Words& words)>;

// --- Common forms

Rule Plain(int type, int count = NotSet) {
    // Words typed behind such an order are ignored.
    return [=](const Words&) { return Request{type, NotSet, count}; };
}
constexpr int Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();
Rule Index(int type, int from = Least, int to = Most) {
    return [=](const Words& words) -> Answer {
        const Number index = words.At(0);
        // A number out of range is moved to the nearest limit, not refused: with limits 1 and
        // 1000, 5000 becomes 1000 and 0 becomes 1. The default limits leave the number unchanged.
        return index ? Answer(Request{type, std::clamp(*index, from, to)}) : std::nullopt;
    };
}
Rule Count(int type, int from = Least, int times = 1) {
    return [=](const Words& words) -> Answer {
        const Number count = words.At(0);
        if (!count) return {};
        // The product is formed in 64 bits, since it can exceed an int: 40000000 times 60 is
        // 2400000000 and is cut to 2147483647. With from at 0, -5 times 60 ends as 0.
        return Request{type, NotSet, static_cast<int>(std::clamp<int64_t>(int64_t{*count} * times, from, Most))};
    };
}
Rule Numbers(int type, int count) {
    return [=](const Words& words) -> Answer {
        const Number a = words.At(0), b = words.At(1), c = words.At(2);
        // The third number is required only if count is 3; with 2 it is ignored and Count2 stays
        // -1.
        if (!a || !b || (count > 2 && !c)) return {};
        return Request{type, *a, *b, count > 2 ? *c : NotSet};
    };
}
// Only with one of these words behind it.
Rule With(int type, std::vector<std::string_view> allowed) {
    return [=](const Words& words) -> Answer {
        // The word must match exactly, including upper and lower case. It only opens the way and
        // is not sent. The list holds views, so the words passed to With must outlive the rule, as
        // literals do.
        const bool fits = words.Has(1) && std::find(allowed.begin(), allowed.end(), words.All[0]) != allowed.end();
        return fits ? Answer(Request{type}) : std::nullopt;
    };
}

// --- Orders with rules of their own

Answer Coins(const Words& words) {
    if (!words.Has(1)) return {};
    const Number amount = words.Amount(0, 0);
    // The usual amount is never used here, because an order without words has already been turned
    // away.
    return amount ? Answer(Request{1, NotSet, *amount}) : std::nullopt;
}
Answer Item(const Words& words) {
    if (!words.Has(1)) return {};
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number typed = words.At(0);
    // A word that parses as a number is taken as the item's index, anything else as its name.
    // Blanks separate words, so a name is typed with underscores: Red_Potion is looked up as Red
    // Potion.
    const auto* row = items.Find(typed ? *typed : items.GetItemIndex(ReplaceAll(words.All[0], "_", " ")));
    if (!row) return {};
    // Without a count, a row whose iItem_EquipType is not 0 sends 1 and the others send 0.
    const Number count = words.Amount(1, row->iItem_EquipType != 0 ? 1 : 0);
    return count ? Answer(Request{2, row->iItem_Index, *count}) : std::nullopt;
}
template <typename Known>
Rule Stone(int type, Known isKnown) {
    return [=](const Words& words) -> Answer {
        const Number index = words.At(0);
        // The index is checked against the table before the count is read, so an unknown index
        // sends nothing whatever follows it.
        if (!index || !isKnown(*index)) return {};
        const Number count = words.Amount(1, 1);
        return count ? Answer(Request{type, *index, *count}) : std::nullopt;
    };
}
Answer Warp(const Words& words) {
    constexpr int Side = 512;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = words.At(0), x = words.At(1), y = words.At(2);
    // The map is tested first because its value is read in the last condition. The words 3 100 200
    // become type 4 with Index 3, Count 100 and Count2 200, if map 3 exists.
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return {};
    return Request{4, *map, *x, *y};
}
Answer MainQuest(const Words& words) {
    const Number index = words.At(0);
    const auto* quest = index ? TextDataHolder::GetTextData_QuestInfo().Find(*index) : nullptr;
    // A missing index leaves quest null, so this one test covers no number, an unknown quest and a
    // quest of another type.
    return quest && quest->iQuest_Type == 0 ? Answer(Request{5, *index}) : std::nullopt;
}
Answer TrainingCave(const Words& words) {
    if (!words.Has(1)) return {};
    return Request{52, NotSet, NotSet, NotSet, words.All[0]};
}

// --- What the client does itself; the empty request follows all the same

Answer Debug(const Words&) {
    const Ref<SceneObject>& panel = Game().PlayUIManager_->TestUIContainer;
    ShowPart(panel, !IsShown(panel));
    // An empty request is still an answer: Run sends it and returns true, whereas none would make
    // it return false.
    return Request();
}

// 1 is for pictures without names and chat, 2 for those without the screen, 4 for all at once.
void SetFilming(int mode, bool isOn) {
    // The flag is set for each mode; mode 3 does nothing more here.
    Game().bOperator[mode] = isOn;
    PlayUIManager& root = *Game().PlayUIManager_;
    if (mode == 1) {
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        const auto names = own && own->HudCanvas ? own->HudCanvas->GetComponent<CanvasGroup>() : nullptr;
        // The names follow the flag both ways, while the chat below is only made transparent. Its
        // alpha rises again when AlphaProcess next starts.
        if (names) names->SetAlpha(isOn ? 0 : 1);
        const auto& screen = UIManager::instance->BaseScreenUI_;
        const auto chat = screen ? screen->MiniChattingUIContainer_ : nullptr;
        if (isOn && chat && chat->canvasGroup) chat->canvasGroup->SetAlpha(0);
    } else if (mode == 2) {
        if (isOn) {
            root.AllUIOff(false);
            ShowPart(root.Button_MainUIOn, true);
        }
        ShowPart(root.MainUIContainer_, !isOn);
    }
}
Rule Film(int mode) {
    return [=](const Words&) -> Answer {
        // Flag 0 must already be set, otherwise no mode changes and nothing is sent.
        if (!Game().bOperator[0]) return {};
        constexpr int All = 4;
        // Modes 1 to 3 are toggled, so the same order switches them off again. Mode 4 sets all
        // three on whatever their state, and repeating it does not undo them.
        if (mode != All)
            SetFilming(mode, !Game().bOperator[mode]);
        else
            for (int each = 1; each < All; ++each) SetFilming(each, true);
        return Request();
    };
}

const std::unordered_map<std::string_view, Rule>& Rules() {
    // Built at the first call and kept. The keys are views, so they must point to text that lasts
    // as long as the table; here they are literals.
    static const auto rules = [] {
        std::unordered_map<std::string_view, Rule> all{{"동접", Plain(0)},
                                                       {"엽전", Coins},
                                                       {"메인퀘스트", MainQuest},
                                                       {"pk", Count(6)},
                                                       {"퀘스트초기화", Index(7)},
                                                       {"레벨", Index(8, 1, 1000)},
                                                       {"경험치배율", Index(10)},
                                                       {"특수지역초기화", Plain(15)},
                                                       {"누적접속이벤트초기화", Plain(16)},
                                                       {"공식", Plain(20)},
                                                       {"점령지입찰", Numbers(21, 3)},
                                                       {"점령지확정", Index(22)},
                                                       {"점령지마감", Index(23)},
                                                       {"전투시작", Index(24)},
                                                       {"점령지주인", Index(25)},
                                                       {"점령지워프", Numbers(26, 2)},
                                                       {"점령지강화", Numbers(27, 2)},
                                                       {"점령지전투준비", Index(28)},
                                                       {"다음", Plain(29, 0)},
                                                       {"서버시간분", Count(29, 0, 60)},
                                                       {"투명", Plain(30, 0)},
                                                       {"월드공성다시", Plain(34)},
                                                       {"월드이동", Plain(36)},
                                                       {"지명도", Index(42)},
                                                       {"소환", Index(43)},
                                                       {"50", Plain(50)},
                                                       {"경매", With(51, {"다음"})},
                                                       {"수련동굴", TrainingCave},
                                                       {"무적", Index(53)},
                                                       {"랭킹", Index(91)},
                                                       {"살수", Index(100)},
                                                       {"디버그", Debug},
                                                       {"촬영1", Film(1)},
                                                       {"촬영2", Film(2)},
                                                       {"촬영3", Film(3)},
                                                       {"촬영4", Film(4)}};
        all["팔괘석"] = Stone(3, [](int index) {
            return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(index);
        });
        all["신수"] = Stone(41, [](int index) {
            return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Contains(index);
        });
        const auto add = [&](std::initializer_list<const char*> names, const Rule& rule) {
            // Each spelling gets its own copy of the rule, since the lookup is exact. A name that
            // is already in the table would have its rule replaced.
            for (const char* name : names) all[name] = rule;
        };
        add({"Item", "ITEM", "item", "아이템"}, Item);
        add({"Warp", "warp", "워프", "이동"}, Warp);
        add({"Test", "test", "TEST", "테스트"}, Index(9, 1, 1000));
        add({"TIMEMIN", "timemin", "시간분"}, Count(31, 0));
        add({"quiz", "퀴즈", "QUIZ", "Quiz"}, With(44, {"시작", "Start", "start", "START"}));
        return all;
    }();
    return rules;
}
} // namespace

bool OlderGmOrders::Run(const std::string& text) {
    List<std::string> parts = Split(text, " ");
    if (parts.Count() < 2) return false;
    const std::string order = parts[1];
    Words words;
    // Parts 0 and 1 are what stands before the order and its name, so part 2 becomes place 0 of
    // the words.
    for (int i = 2; i < parts.Count(); ++i) words.All.Add(parts[i]);
    const auto rule = Rules().find(order);
    // A name without a rule gives the empty request, not none, so it is sent with -1 in each
    // number.
    const Answer request = rule != Rules().end() ? rule->second(words) : Request();
    if (!request) return false;
    Game().networkProcess->SendGMChat(request->Type, request->Index, request->Count, request->Count2, request->Name);
    return true;
}
