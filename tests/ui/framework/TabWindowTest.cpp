// Tabs of windows. Some of them can be folded away.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIConBase_Tab.h"

// A window with two main tabs. The first has eight sub tabs, numbered from 0. One header folds 0 to 2, another 4 to 6.
// Tab 3 belongs to neither and stays hidden, tab 7 is always shown.
class TabWindow : public UIConBase_Tab {
public:
    // Init must run once even if the window opens twice. SubTab holds the last choice reported by
    // the window, and -1 stands for none.
    int Inits = 0, SubTab = -1;
    void Init() override { ++Inits; }
    void SetMainTab(int tab) override {
        // Cleared first, so a later value can come only from the callback given to SetSubTab and
        // not from the tab before.
        SubTab = -1;
        if (tab == 1) return SetOffSubTab();
        SubTabDatas datas;
        for (int i = 0; i < 8; ++i) datas.Add(std::make_shared<SubTabData>(std::to_string(i)));
        datas[5]->activeBadge = true;
        // A header has its label and the first and last tab it folds, both included. The callback
        // keeps a pointer to this window and so must not outlive it.
        SetSubTab([this](int chosen) { SubTab = chosen; }, datas, {{"앞", 0, 2}, {"뒤", 4, 6}});
    }
    std::string Shown() const {
        std::string shown;
        for (int i = 0; i < SubTabs.Count(); ++i)
            if (SubTabs[i]->ActiveSelf()) shown += std::to_string(i);
        return shown;
    }
};
COMPONENT(TabWindow, UIConBase_Tab, FIELDS(), ACTIONS())

namespace {
// Builds the window from a small layout with one sub tab button and one hidden header, which the
// window copies as often as it needs them. It is opened in SetUp, before a test picks a main tab.
class TabWindowTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Templates::SetLayout("TestTabs", R"(TabWindow WinType=Small fill=0
  MainTabContent at=0,0 size=400,60 anchor=topleft layout=row
    button text="하나" flex=1
      image name=Image_MainTabSelected hidden
    button text="둘" flex=1
      image name=Image_MainTabSelected hidden
  SubTabCon at=0,80 size=200,900 anchor=topleft
    SubTabContent fill=0 layout=column
      button text="" height=60
        image name=Image_SubTabSelected hidden
        image name=Badge_Parent_SubTab hidden
    SubTabDropdownPrefab hidden size=200,60
      button text="" fill=0
      image name=Image_Dropdown
      image name=Badge_Parent_Tab hidden
)");
        window = Templates::Make<TabWindow>("TestTabs", canvas);
        for (int i = 0; i < 2; ++i) window->Open(); // Init runs only once
    }
    Ref<TabWindow> window;
};
} // namespace

TEST_F(TabWindowTest, HeadersFoldTheirSubTabs) {
    EXPECT_EQ(window->Inits, 1);
    window->OnMainTabClick(0);
    App::RunFrame(0.1);
    EXPECT_EQ(window->SubTab, 0) << "the first header opens by itself";
    // Opening the first header shows 0 to 2 and picks 0; 7 belongs to no header and is there as
    // well.
    EXPECT_EQ(window->Shown(), "0127");
    EXPECT_TRUE(Tap(window->SubTabs[2]));
    EXPECT_EQ(window->SubTab, 2);
    window->OnDropdownClick(1);
    EXPECT_EQ(window->SubTab, 4);
    // One header is open at a time: the second opens with 4 to 6, picks its first tab and folds 0
    // to 2 away.
    EXPECT_EQ(window->Shown(), "4567");
    window->OnDropdownClick(1); // folds the tabs below it, but chooses none
    EXPECT_EQ(window->SubTab, 4);
    EXPECT_EQ(window->Shown(), "7");
    const auto badges = window->SubTabContent->GetComponentsInChildren<Image>();
    // Both headers hold an image of this name, hidden in the layout. The search finds just the one
    // that was switched on, for the header whose range 4 to 6 contains tab 5.
    EXPECT_EQ(std::count_if(badges.begin(), badges.end(),
                            [](const auto& image) { return image->Object().Name() == "Badge_Parent_Tab"; }),
              1)
        << "the second header has the dot of tab 5";
    EXPECT_TRUE(Tap(window->MainTabs[1]));
    EXPECT_FALSE(window->SubTabCon->ActiveSelf());
    window->OnMainTabClick(0);
    App::RunFrame(0.1);
    // Coming back to the first tab builds the headers anew; leftovers would make the count 12. The
    // hidden header of the layout lies outside this content and isn't counted.
    EXPECT_EQ(window->SubTabContent->ChildCount(), 8 + 2) << "the old headers are gone";
}

TEST_F(TabWindowTest, TabsAreGreyButForTheChosen) {
    List<Ref<Text>> labels;
    List<Ref<SceneObject>> marks;
    for (int i = 0; i < 3; ++i) {
        labels.Add(RectTransform::Create("Label", canvas)->Object().AddComponent<Text>());
        // There is one mark fewer than there are labels, so painting has to cope with a label that
        // has no mark.
        if (i < 2) marks.Add(SceneObject::Create("Mark", canvas));
    }
    PaintTabs(labels, marks, 1);
    EXPECT_EQ(labels[0]->GetColor(), *Color::Parse("#989898"));
    EXPECT_EQ(labels[1]->GetColor(), *Color::Parse("#F1C77E"));
    EXPECT_TRUE(!marks[0]->ActiveSelf() && marks[1]->ActiveSelf());
}
