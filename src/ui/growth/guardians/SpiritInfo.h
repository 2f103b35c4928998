// The list of guardians or of transforms, and the stats and buttons of the chosen one. Tabs and boxes filter the list.
// On the page for synthesis it lists the player's spare copies instead.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/UICon.h"
#include "ui/growth/guardians/SpiritWindow.h"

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
    // The tabs of the list: for all, for each grade from the best down to the first, and for those of events.
    enum SuhoSubUITab : int { AllTab = 0, LowestTab = Limits::BestSpirit, EventTab };
    static constexpr int AllGrades = -1;
    int iClassList() const;           // the grade that the open tab lists, or AllGrades
    bool ListsGrade(int grade) const; // whether the open tab lists this grade
    bool ListsOneGrade() const;       // false for the tabs of all and of events
    void ClickSubTab(int tab);        // tab: a SuhoSubUITab; fills the list anew
    void UpdateList();                // something in it has changed: the place and the choice stay
    void UseChanged();                // the player uses another one now, or none
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    Ref<SpiritRow> RowOf(int index) const; // null if it isn't in view
    void ClickFilter(int FirterIndex);     // lists only those that fight in this way; 0: all
    void SetFilterBox(bool isSound);

    // --- The chosen one. The buttons work on it even when its row isn't in view
    using UICon::ClickListItem;
    virtual void ClickListItem(const Ref<SpiritRow>& row) = 0;
    int ClickedListItemKey() const { return _iSelectSinsuIndex; } // the chosen one; 0: none
    virtual void SetStatText(int NewIndex); // shows its stats, compared with those of the one in use
    void ReClickListItem();                 // shows the details of the chosen one anew
    void UpdateListItem(int index);         // this one has grown or awakened
    void DrawsChanged();                    // there are other draws that wait to be kept
    void ClickSinsung();                    // opens the window that gives it a divine nature
    void ClickEngrave();                    // opens the panel that engraves a stat into it
    void ClickAwaken();
    void SetSkinItem(); // marks the one whose look is worn now

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> SubTab, SubTabSelected, _ObjArr_SubTap_Badge;
    Ref<::InfinitScroll> _InfinitScroll;
    List<Ref<UICheckBox>> _FilterBox;
    Ref<SceneObject> FilterCon;          // holds them below the list, which takes that room on pages without a filter
    Ref<SceneObject> _Obj_None_ListItem; // the text for an empty list
    Ref<Text> Text_Eff, _Text_SinsungEff, _Text_AwakenEff;
    Ref<SceneObject> _SinsungEffCon, _AwakenEffCon;
    Ref<ScrollView> _ScrollStat;
    Ref<Text> Text_Note; // says why the chosen one can't be used, or where it comes from
    Ref<Image> Button_Awaken, Button_Sinsung;
    Ref<Button> Button_Engrave;

    int SubTabNow = AllTab;     // a SuhoSubUITab
    int _InfoFilter = 0;        // shows only those that fight in this way; 0: all
    int _iSelectSinsuIndex = 0; // the chosen one

protected:
    using Page = SpiritWindow::Page;
    // The differences between guardians and transforms that are values. Where one does more or something else, a
    // virtual function below is its own.
    struct Ways {
        const Spirits& All;
        enum_SinsungType Nature;
        enum_AwakenType Awakening;
        const char* Engraving; // name of the panel's layout
        const char* NothingKey;
        bool AnyAttackFits = false;    // those without a way to fight pass every filter
        bool UnheldCanBeNew = false;   // dots are also shown on those that the player doesn't have
        bool TellsOfNothing = false;   // an empty list of all says that it is empty
        bool SoundsWhenOpened = false; // ticking the filter makes a sound when the panel opens
    };
    explicit SpiritInfo(const Ways& ways) : ways(ways) {}

    SpiritWindow& Window() const;
    virtual void ShowDetails(int index) = 0;
    void HideGrown(); // hides the stats of divine nature and of awakening
    void ShowAwakenButton(const Spirit& spirit);
    void ShowNote(const char* key); // key of the text; null hides the note
    // For one that the player doesn't have yet: says who sells it, or which deed gives its paper.
    void TellWhereFrom(const Spirit& spirit, const char* usual, ItemDetailType paper);
    void SetEngraveAndNature(bool on);              // whether the buttons for these two can be pressed
    virtual void SetSeen(int grade, int index) = 0; // the player has seen the dot of a new one
    virtual bool HasEventCollections() const = 0;
    virtual void BeforeList() {} // called when the tab has been painted and the list is empty
    virtual void ListCollections() = 0;
    // An additional filter, besides grade and attack.
    virtual bool IsListed(const Spirit& /*spirit*/) const { return true; }
    virtual void AfterListed() {} // called when all have been listed, and may change the list
    virtual bool IsPlain(int /*index*/) const { return false; } // whether its stats are shown without a comparison

    List<int> _List_ViewIndex; // the guardians or transforms in the list, in its order

private:
    void WriteNote(const std::string& text);
    void ShowTabDots();
    // Fills the list with what the open page lists, by one of the next two functions or by ListCollections.
    enum class Choice { New, Kept }; // New: the one in use is chosen when the list has been filled
    void ListForPage(Choice choice);
    void ListToUse(Choice choice); // also those that the player doesn't have yet
    void ListToGiveAway();
    void ShowListed(); // fills the rows from _List_ViewIndex
    bool PassesFilter(const Spirit& spirit) const;
    Ref<SpiritRow> FirstChoice() const; // the row of the one in use, or the first row if that isn't in view
    void FillRow(SpiritRow& row, const Spirit& spirit);
    std::string OwnStats(const Spirit& chosen) const;
    void ShowGrown(const HeldSpirit& chosen, int index); // the stats of divine nature and of awakening
    void CompareBlock(const Ref<SceneObject>& block, const Ref<Text>& label, const Dictionary<int, int>& used,
                      const Dictionary<int, int>& chosen);

    const Ways ways;
};
