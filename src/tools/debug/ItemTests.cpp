// Tests of the bag, the equipment and lists of items.
#include "tools/debug/DeveloperTests.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tools/DeveloperTools.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_SkillUpgarde.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/older/items/ItemInfinityScroll.h"

using Kind = enum_UICon;

// --- Equipment sets

// Changes the equipment set. Beginners have no set 2, so that the server refuses it to them.
static void TestFun() {
    Launch<UICon_Charinfo>(Kind::UICon_Charinfo,
                           [](UICon_Charinfo& window) { window.ClickPreSet(Game().applyingItemSet == 1 ? 2 : 1); });
}
// Shows a set without asking the server, so it doesn't count.
static void SettingChngDirect() {
    constexpr int ChgDirect = 1;
    Game().applyingItemSet = ChgDirect;
    News::Tell(Refresh::Items);
}

// --- The bag

static void GetRectInfo(TestPage& page) {
    const auto bag = UIManager::instance->Find<UICon>(Kind::UICon_Inven);
    const Ref<SceneObject> body = bag ? bag->Object().FindChild("InvenCon") : nullptr;
    if (!body) return page.Tell("InvenCon");
    const RectTransform& area = *body->Rectangle();
    const Vector2 place = area.AnchoredPosition();
    page.Tell(fmt::format("({}, {}) , ({}, {})", area.Width(), area.Height(), place.X, place.Y));
}

// The two numbers are kinds of items, of which one can be picked.
static void TestMiniInven(TestPage& page) {
    const auto tell = [&page](const std::shared_ptr<ItemLiveData_New>& livedata) {
        page.Tell(fmt::format("선택된 유니크{}", livedata->unique));
    };
    Launch<UICon_MiniInven>(Kind::UICon_MiniInven,
                            [kinds = List<int>{page.Number(0), page.Number(1)},
                             picked = Delegate_Confirm_MiniInven{&page, tell}](UICon_MiniInven& window) {
                                window.Open_For_DetailType(kinds, picked);
                            });
}

// Asks about the first skill and the first thing in the bag. Nothing is spent.
static void AskForMaterial(TestPage& page) {
    if (Game().holdSkill.Empty() || Game().inventoryItems_New.Empty()) return;
    const int skill = Game().holdSkill.begin()->Key;
    const uint64_t item = Game().inventoryItems_New.begin()->Key;
    const auto answered = [&page](bool confirm) { page.Tell(confirm ? "yes" : "no"); };
    Launch<UICon_Confirm_SkillUpgarde>(
        Kind::UICon_Confirm_SkillUpgarde,
        [skill, item, answer = Dele_Confirm_SkillUpgarde{&page, answered}](UICon_Confirm_SkillUpgarde& window) {
            const QuestionTexts texts{.Content = "무공을 강화하시겠습니까?",
                                      .Notes = "시험이므로 재료는 사라지지 않습니다.",
                                      .Title = "무공 강화",
                                      .Yes = Words("UI.ConFirm.Check"),
                                      .No = Words("UI.ConFirm.Cancel")};
            window.ConfirmSkillUpgarde(answer, skill, item, texts, {});
        });
}

// --- Rules of enhancing. The numbers are kinds of items in the bag, of which the first piece counts

static uint64_t PieceOf(const TestPage& page, int place) {
    return Game().GetItemUnique(page.Number(place));
}
static void CompareGrades(TestPage& page) {
    page.Tell(UpgradeCon_Base::GetItemRankCheck(PieceOf(page, 0), PieceOf(page, 1)) ? "yes" : "no");
}
static void CheckMaterial(TestPage& page) { // an item and its material
    page.Tell(UpgradeCon_Ring::CheckProperType_InEquip({PieceOf(page, 0)}, PieceOf(page, 1)) ? "yes" : "no");
}
// The numbers are the change that a material makes, and the present step.
static void ShowWantedStep(TestPage& page) {
    page.Tell(fmt::format("+{}", UpgradeCon_Ring::GetWantedUpgradeValue(page.Number(0), page.Number(1))));
}

// --- A grid that fills its view

// A cell that shows its number.
class TestItem : public Component {
public:
    void UpdateItem(int index) { text->SetText(std::to_string(index)); }

    Ref<Text> text;

    TestItem() : Component(Steps::None) {}
};
class ItemGridTest : public ItemInfinityScroll {
public:
    void SetItemData(int cell, int entry, bool isShown) override {
        ItemInfinityScroll::SetItemData(cell, entry, isShown);
        BaseItems[cell]->GetComponent<TestItem>()->UpdateItem(entry);
    }

protected:
    void Started() override {
        ElementCount = 100;
        Init();
        ComputeDataCount();
        SetData();
    }
};
COMPONENT(TestItem, Component, FIELDS(text), ACTIONS())
COMPONENT(ItemGridTest, ItemInfinityScroll, FIELDS(), ACTIONS())

static const DeveloperTests items("ItemTests", {{"장비 세트 바꾸기", TestFun},
                                                {"장비 세트 보이기만", SettingChngDirect},
                                                {"가방 자리", GetRectInfo},
                                                {"종류로 고르기", TestMiniInven},
                                                {"무공 재료 묻기", AskForMaterial},
                                                {"등급이 같은지", CompareGrades},
                                                {"재료가 맞는지", CheckMaterial},
                                                {"강화될 단계", ShowWantedStep},
                                                {"칸 목록", [] { DeveloperTools::Toggle("ItemGridTest"); }}});
