// The base of windows with a row of main tabs and, beside the content, a column of sub tabs. The sub tabs can be
// grouped below headers; a press on a header folds its group away.
//
//     void UICon_Gem::Init()                { SetSubTab([this](int tab) { ShowGems(tab); }, {...}); }   first opening
//     void UICon_Gem::SetMainTab(int tab)   { ... }                                   another main tab was chosen
//
// The layout gives MainTabContent its tabs, each with a picture "Image_MainTabSelected", and SubTabContent one slot
// with "Image_SubTabSelected" and "Badge_Parent_SubTab", of which more are cloned when a tab needs them.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "ui/framework/UICon.h"

class Button;
class RectTransform;
class Text;

class SubTabData {
public:
    explicit SubTabData(std::string name = "") : name(std::move(name)) {}
    virtual ~SubTabData() = default;

    std::string name;
    bool activeBadge = false;
};
using SubTabDatas = List<std::shared_ptr<SubTabData>>;

// A header and the range of sub tabs below it. fontSize and height are for those tabs; 0 keeps their usual ones.
struct DropdownInfo {
    static DropdownInfo Large(std::string name, int first, int last) {
        return {.name = std::move(name), .firstIndex = first, .lastIndex = last, .fontSize = 24, .height = 60};
    }

    std::string name;
    int firstIndex = 0, lastIndex = 0;
    int fontSize = 0, height = 0;
};

class UIConBase_Tab : public UICon {
public:
    void Open() override;

    // --- What a window may want otherwise
    virtual bool AutoScrollMaintab() const { return true; }  // scrolls the row to the chosen main tab
    virtual bool AutoClickSubtab() const { return true; }    // a main tab opens with its first sub tab
    virtual bool MainTabColorChange() const { return true; } // false: the window paints its main tabs itself
    virtual void Init() {}                                   // called once, during the first opening
    virtual void SetMainTab(int tabNum) = 0;

    // --- Choosing tabs. Windows can call these functions, too
    void OnMainTabClick(int tabNum);
    void OnSubTabClick(int tabNum);
    void OnDropdownClick(int dropdownNum);

    // --- The column of sub tabs
    void SetSubTab(std::function<void(int)> onClickSubTab, const SubTabDatas& datas,
                   const List<DropdownInfo>& dropdowns = {});
    void SetOffSubTab();       // hides the column
    void RefreshSubtabBadge(); // shows the dots as subtabDatas says
    // Whether the tabs below this header are unfolded.
    bool GetDropdownEnabled(int idx) const { return subtabDropdowns[idx].isUnfolded; }
    void SetDropdownActive(int dropdownNum, bool active); // unfolds the tabs below this header, or folds them away

    Ref<SceneObject> MainTabContent, SubTabCon, SubTabContent, SubTabDropdownPrefab;
    Ref<RectTransform> InnerCon; // the content, which gives up some width for the column; some windows have none
    // The main tabs by their numbers, and what each has. Only TakeMainTab adds one.
    List<Ref<SceneObject>> MainTabs, SelectImages_MainTab;
    List<Ref<Button>> Buttons_MainTab;
    List<Ref<Text>> Texts_MainTab;
    // The same for the sub tabs, which TakeSubTab adds.
    List<Ref<SceneObject>> SubTabs, SelectImages_SubTab, Badge_SubTab;
    List<Ref<RectTransform>> RectTrans_SubTabs;
    List<Ref<Button>> Buttons_SubTab;
    List<Ref<Text>> Texts_SubTab;
    int curMaintab = 0;
    SubTabDatas subtabDatas;
    Handlers<int> onSubTabClicked;

protected:
    void Created() override;
    void ScrollToSubTab(int tab); // scrolls after the column has been laid out

private:
    struct Dropdown {
        Ref<SceneObject> gameObject, arrowObj, badgeObj;
        Ref<Text> text;
        int firstIdx = 0, lastIdx = 0;
        bool isUnfolded = false;
        bool Holds(int tab) const { return tab >= firstIdx && tab <= lastIdx; }
    };
    void TakeMainTab(const Ref<SceneObject>& tab);
    void TakeSubTab(const Ref<SceneObject>& slot);
    void MakeHeader(const DropdownInfo& info);
    void CleanDropdowns();
    Routine CoScroll(int tab);

    List<Dropdown> subtabDropdowns;
    float initSubtabHeight = 100, initSubtabFontSize = 28;
    bool isInitted = false;
};

// Opens a page of a window, whichever kind of tabs the window has: it is a UIConBase_Tab, or its tabs call an action
// ClickMainTab, ClickMainTap, OnMainTabClick or ClickTab with the number of the page.
void ChooseMainTab(UICon& window, int tab);
void ChooseSubTab(UICon& window, int tab); // of the page that is open
