// The list of guardians or of transforms, and what the chosen one gives and can do. Tabs and boxes filter the list; on
// the page of synthesis it holds what the player has to spare instead.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/growth/guardians/SpiritWindow.h"

#include <functional>

class Button;
class Image;
class InfinitScroll;
class ScrollView;
class SpiritRow;
class Spirits;
class UICheckBox;
enum class enum_AwakenType : int32_t;
enum class enum_SinsungType : int32_t;
struct HeldSpirit;
struct Spirit;

class SpiritInfo : public UICon {
public:
    void Open() override;
    void OpenSound() override {}

    // --- The list (SpiritInfo_List.cpp)
    static constexpr int AllTab = 0, LowestTab = 6, EventTab = 7; // sub tabs; the best grade comes after all
    static constexpr int AllGrades = -1;
    int iClassList() const;           // the grade that the open tab lists, or AllGrades
    bool ListsGrade(int grade) const; // the open one does
    void ClickSubTab(int tab);        // SuhoSubUITab; lists anew
    void ListAgain();                 // the same, at the same place and with the same one chosen
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    Ref<SpiritRow> FindRow(int index) const; // the first row when it isn't in view
    void ClickFilter(int FirterIndex);       // by how they fight; 0 for all
    void SetFilterBox(bool isSound);

    // --- The chosen one. Buttons work on it also when its row has scrolled away.
    using UICon::ClickListItem;
    virtual void ClickListItem(const Ref<SpiritRow>& row) = 0;
    int ClickedListItemKey() const { return _iSelectSinsuIndex; } // 0: none
    virtual void SetStatText(int NewIndex);                       // compared with the one in use
    void ReClickListItem();                                       // it has changed
    void DrawsChanged();                                          // what waits to be kept
    void ClickSinsung();                                          // gives it divine nature
    void ClickEngrave();                                          // opens the panel that does it
    void ClickAwaken();
    void ClickDeed();                                     // the note
    void ResetUpdateSelect() { _iUpdateSelectIndex = 0; } // the window of awakening has closed
    void UpdateList();                                    // an awakening has been answered
    void SetSkinItem();                                   // another look is worn

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> SubTab, SubTabSelected, _ObjArr_SubTap_Badge;
    Ref<SceneObject> SubTabCon;
    Ref<::InfinitScroll> _InfinitScroll;
    List<Ref<UICheckBox>> _FilterBox;
    Ref<SceneObject> _Obj_None_ListItem; // told when the list is empty
    Ref<SceneObject> InfoCon;
    Ref<Text> Text_Eff, _Text_SinsungEff, _Text_AwakenEff;
    Ref<SceneObject> _SinsungEffCon, _AwakenEffCon;
    Ref<ScrollView> _ScrollStat;
    Ref<Text> Text_Note; // why these stats aren't the player's
    Ref<Image> Button_Awaken, Button_Sinsung;
    Ref<Button> Button_Engrave;

    int SubTabNow = AllTab;
    int _InfoFilter = 0;         // by how they fight; 0 for all
    int _iSelectSinsuIndex = 0;  // the chosen one
    int _iUpdateSelectIndex = 0; // awaits the answer of an awakening

protected:
    using Page = SpiritWindow::Page;
    // In what the twins differ.
    struct Ways {
        const Spirits& All;
        enum_SinsungType Nature;
        enum_AwakenType Awakening;
        const char* Engraving; // the panel
        const char* NothingKey;
        bool ForgetsChoice = false;    // when it lists anew
        bool AnyAttackFits = false;    // those without a way to fight pass every filter
        bool UnheldCanBeNew = false;   // shows dots for those, too
        bool TellsOfNothing = false;   // when none of all is listed
        bool SoundsWhenOpened = false; // of the filter
    };
    explicit SpiritInfo(const Ways& ways) : ways(ways) {}

    SpiritWindow& Window() const;
    Ref<SpiritRow> RowOf(int index) const; // none when it isn't in view
    virtual void ShowDetails(int index) = 0;
    void ShowAwakenButton(const Spirit& spirit);
    void ShowNote(const char* key); // null: none
    // How one becomes the player's that isn't yet: what sells it, or a deed for which there is a paper. The note leads
    // there.
    void TellWhereFrom(const Spirit& spirit, const char* usual, ItemDetailType paper);
    void SetEngrave(bool on);                       // its buttons, and those of divine nature
    virtual void SetSeen(int grade, int index) = 0; // a dot was shown
    virtual bool HasEventCollections() const = 0;
    virtual void BeforeList() {} // the tab is painted, the list empty
    virtual void ListCollections() = 0;
    virtual bool IsListed(const Spirit& /*spirit*/) const { return true; } // beside grade and filter
    virtual void AfterListed() {}                                          // of all: the list can still be changed
    virtual bool IsPlain(int /*index*/) const { return false; } // its stats stand alone, without a comparison

    List<int> _List_ViewIndex; // what the rows show

private:
    std::function<void()> leadOn; // to what the note names; none where it leads nowhere

    void ShowTabDots();
    bool PassesFilter(const Spirit& spirit) const;
    void ListAll();
    void ShowWithChoice();
    void ListSpare();
    void ShowList();
    void FillRow(SpiritRow& row, const Spirit& spirit, int index);
    std::string OwnStats(const Spirit& chosen) const;
    void ShowGrown(const HeldSpirit& chosen, int index); // what divine nature and awakening add
    void CompareBlock(const Ref<SceneObject>& block, const Ref<Text>& label, const Dictionary<int, int>& used,
                      const Dictionary<int, int>& chosen);

    const Ways ways;
    bool isListingAgain = false;
};
