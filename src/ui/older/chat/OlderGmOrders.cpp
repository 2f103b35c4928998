#include "ui/older/chat/OlderGmOrders.h"

#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/state/OperatorModes.h"
#include "map/MapManage.h"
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
constexpr int Unset = -1;

// What follows the order's name; two blanks leave an empty word.
struct Spoken {
    List<std::string> All;
    bool Has(int count) const { return All.Count() >= count; }
    Number At(int place) const { return All.Has(place) ? ParseNumber<int>(All[place]) : std::nullopt; }
    // An amount that may be left out.
    Number Amount(int place, int usual) const {
        if (!All.Has(place)) return usual;
        const Number amount = ParseNumber<int>(ReplaceAll(All[place], " ", ""));
        if (!amount) Log::Error("GM Msg FormatException");
        return amount;
    }
};

struct OlderRequest {
    int Type = Unset, Index = Unset, Count = Unset, Count2 = Unset;
    std::string Name;
};
using Answer = std::optional<OlderRequest>; // none: nothing is sent
using OlderRule = std::function<Answer(const Spoken& words)>;

// --- Common forms

OlderRule Bare(int type, int count = Unset) {
    return [=](const Spoken&) { return OlderRequest{type, Unset, count}; };
}
constexpr int Lowest = std::numeric_limits<int>::min(), Highest = std::numeric_limits<int>::max();
OlderRule IndexOf(int type, int from = Lowest, int to = Highest) {
    return [=](const Spoken& words) -> Answer {
        const Number index = words.At(0);
        return index ? Answer(OlderRequest{type, std::clamp(*index, from, to)}) : std::nullopt;
    };
}
OlderRule CountOf(int type, int from = Lowest, int times = 1) {
    return [=](const Spoken& words) -> Answer {
        const Number count = words.At(0);
        if (!count) return {};
        return OlderRequest{type, Unset, static_cast<int>(std::clamp<int64_t>(int64_t{*count} * times, from, Highest))};
    };
}
OlderRule Numbers(int type, int count) {
    return [=](const Spoken& words) -> Answer {
        const Number a = words.At(0), b = words.At(1), c = words.At(2);
        if (!a || !b || (count > 2 && !c)) return {};
        return OlderRequest{type, *a, *b, count > 2 ? *c : Unset};
    };
}
// Only with one of these words behind it.
OlderRule With(int type, std::vector<std::string_view> allowed) {
    return [=](const Spoken& words) -> Answer {
        const bool fits = words.Has(1) && std::find(allowed.begin(), allowed.end(), words.All[0]) != allowed.end();
        return fits ? Answer(OlderRequest{type}) : std::nullopt;
    };
}

// --- Orders with rules of their own

Answer Coins(const Spoken& words) {
    if (!words.Has(1)) return {};
    const Number amount = words.Amount(0, 0);
    return amount ? Answer(OlderRequest{1, Unset, *amount}) : std::nullopt;
}
Answer Item(const Spoken& words) {
    if (!words.Has(1)) return {};
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const Number typed = words.At(0);
    const auto* row = items.Find(typed ? *typed : items.GetItemIndex(ReplaceAll(words.All[0], "_", " ")));
    if (!row) return {};
    const Number count = words.Amount(1, row->IsEquipment() ? 0 : 1);
    return count ? Answer(OlderRequest{2, row->iItem_Index, *count}) : std::nullopt;
}
template <typename Known>
OlderRule Stone(int type, Known isKnown) {
    return [=](const Spoken& words) -> Answer {
        const Number index = words.At(0);
        if (!index || !isKnown(*index)) return {};
        const Number count = words.Amount(1, 1);
        return count ? Answer(OlderRequest{type, *index, *count}) : std::nullopt;
    };
}
Answer ToTile(const Spoken& words) {
    constexpr int Side = 512;
    const auto lies = [](Number tile) { return tile && *tile >= 0 && *tile <= Side; };
    const Number map = words.At(0), x = words.At(1), y = words.At(2);
    if (!map || !lies(x) || !lies(y) || !Game().mapManage->GetMapInfo(*map)) return {};
    return OlderRequest{4, *map, *x, *y};
}
Answer ToMainQuest(const Spoken& words) {
    const Number index = words.At(0);
    const auto* quest = index ? TextDataHolder::GetTextData_QuestInfo().Find(*index) : nullptr;
    return quest && quest->iQuest_Type == 0 ? Answer(OlderRequest{5, *index}) : std::nullopt;
}
Answer TrainingCave(const Spoken& words) {
    if (!words.Has(1)) return {};
    return OlderRequest{52, Unset, Unset, Unset, words.All[0]};
}

// --- What the client does itself; the empty request follows all the same

Answer Debug(const Spoken&) {
    const Ref<SceneObject>& panel = Game().PlayUIManager_->TestUIContainer;
    ShowPart(panel, !IsShown(panel));
    return OlderRequest();
}

// For pictures of the game.
void SetFilming(int mode, bool isOn) {
    Game().bOperator[mode] = isOn;
    PlayUIManager& root = *Game().PlayUIManager_;
    if (mode == OperatorMode::WithoutNames) {
        const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
        const auto names = own && own->HudCanvas ? own->HudCanvas->GetComponent<CanvasGroup>() : nullptr;
        if (names) names->SetAlpha(isOn ? 0 : 1);
        const auto& screen = UIManager::instance->BaseScreenUI_;
        const auto chat = screen ? screen->MiniChattingUIContainer_ : nullptr;
        if (isOn && chat && chat->canvasGroup) chat->canvasGroup->SetAlpha(0);
    } else if (mode == OperatorMode::WithoutHimself) {
        if (const Ref<PC> own = Game()._FieldObjectManage->GetMyPC()) own->Dress();
    } else if (mode == OperatorMode::WithoutScreen) {
        if (isOn) {
            root.AllUIOff();
            ShowPart(root.Button_MainUIOn, true);
        }
        ShowPart(root.MainUIContainer_, !isOn);
    }
}
OlderRule Film(int mode) {
    return [=](const Spoken&) -> Answer {
        if (!Game().bOperator[OperatorMode::IsOne]) return {};
        if (mode != OperatorMode::All)
            SetFilming(mode, !Game().bOperator[mode]);
        else
            for (int each = OperatorMode::WithoutNames; each < OperatorMode::All; ++each) SetFilming(each, true);
        return OlderRequest();
    };
}

const std::unordered_map<std::string_view, OlderRule>& OlderRules() {
    static const auto rules = [] {
        std::unordered_map<std::string_view, OlderRule> all{
            {"동접", Bare(0)},
            {"엽전", Coins},
            {"메인퀘스트", ToMainQuest},
            {"pk", CountOf(6)},
            {"퀘스트초기화", IndexOf(7)},
            {"레벨", IndexOf(8, 1, 1000)},
            {"경험치배율", IndexOf(10)},
            {"특수지역초기화", Bare(15)},
            {"누적접속이벤트초기화", Bare(16)},
            {"공식", Bare(20)},
            {"점령지입찰", Numbers(21, 3)},
            {"점령지확정", IndexOf(22)},
            {"점령지마감", IndexOf(23)},
            {"전투시작", IndexOf(24)},
            {"점령지주인", IndexOf(25)},
            {"점령지워프", Numbers(26, 2)},
            {"점령지강화", Numbers(27, 2)},
            {"점령지전투준비", IndexOf(28)},
            {"다음", Bare(29, 0)},
            {"서버시간분", CountOf(29, 0, 60)},
            {"투명", Bare(30, 0)},
            {"월드공성다시", Bare(34)},
            {"월드이동", Bare(36)},
            {"지명도", IndexOf(42)},
            {"소환", IndexOf(43)},
            {"50", Bare(50)},
            {"경매", With(51, {"다음"})},
            {"수련동굴", TrainingCave},
            {"무적", IndexOf(53)},
            {"랭킹", IndexOf(91)},
            {"살수", IndexOf(100)},
            {"디버그", Debug},
            {"촬영1", Film(OperatorMode::WithoutNames)},
            {"촬영2", Film(OperatorMode::WithoutScreen)},
            {"촬영3", Film(OperatorMode::WithoutHimself)},
            {"촬영4", Film(OperatorMode::All)},
        };
        all["팔괘석"] = Stone(3, [](int index) {
            return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(index);
        });
        all["신수"] = Stone(41, [](int index) {
            return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Contains(index);
        });
        const auto add = [&](std::initializer_list<const char*> names, const OlderRule& rule) {
            for (const char* name : names) all[name] = rule;
        };
        add({"Item", "ITEM", "item", "아이템"}, Item);
        add({"Warp", "warp", "워프", "이동"}, ToTile);
        add({"Test", "test", "TEST", "테스트"}, IndexOf(9, 1, 1000));
        add({"TIMEMIN", "timemin", "시간분"}, CountOf(31, 0));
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
    Spoken words;
    for (int i = 2; i < parts.Count(); ++i) words.All.Add(parts[i]);
    const auto rule = OlderRules().find(order);
    const Answer request = rule != OlderRules().end() ? rule->second(words) : OlderRequest();
    if (!request) return false;
    Game().networkMain->SendGMChat(request->Type, request->Index, request->Count, request->Count2, request->Name);
    return true;
}
