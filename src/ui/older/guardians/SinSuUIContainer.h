// The older window of guardians (divine beasts). Its tabs are the list with what the chosen guardian gives and can do,
// joining guardians, their collections, and new ones that can still be changed before the player keeps them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/guardians/SinSuCombineCon.h"
#include "ui/older/guardians/SinSuQuickSlots.h"

class Image;
class OwnSinSuSuJibCon;
class RectTransform;
class SinSuConfirmation;
class SinSuSuJibContainer;
class SinSungContainer;
class SuhoIcon;
class Text;
struct Spirit;

// The pages of the older window of guardians.
enum class SinSuMainTab : int32_t { SinSu = 0, Combine = 1, Collection = 2, Confirmation = 3 };

// The grades of guardians in the older windows.
enum class SinSuClass : int32_t { Normal = 0, Middle = 1, High = 2, Rare = 3, Hero = 4, Legend = 5, All = 6 };

class ListItem_SinSu : public Component {
public:
    void ClickListItem();

    Ref<SuhoIcon> SinSuIcon;
    Ref<Text> Text_Cnt; // how many the player has to spare
    Ref<SceneObject> Image_Badge, Image_InActive;
    int ID = 0; // the guardian

    ListItem_SinSu() : Component(Steps::None) {}
};

class SinSuUIContainer : public Component {
public:
    SinSuUIContainer();
    static Ref<SinSuUIContainer> Opened(); // null while the window is closed
    void Open(int sid);                    // sid: the guardian to choose; 0: any
    void Close();
    void CallUIAllOff() { Object().SetActive(false); } // called when all older windows close; keeps the red dots
    void ClickMainTab(int tab) { ShowMainTab(static_cast<SinSuMainTab>(tab), 0); }
    void ClickInnerTab(int tab) { ShowInnerTab(static_cast<SinSuClass>(tab), 0); }
    void CombineUpdate(); // guardians were joined
    void ItemUpdate();    // the bag has changed

    // --- The list
    void SetSinSuList(int sid); // sid: the guardian to choose; 0: the first
    void UpdateList();          // another guardian was called; the choice stays
    void ListItemClick(ListItem_SinSu& row);

    // --- What the chosen guardian can do
    void ClickSummon();
    void ClickQuickRegist();                          // offers the places to call it from
    void ClickOwnSuJib();                             // shows its collections
    void ClickSinSungBuyeo() { SinSungBuyeoOpen(0); } // opens the panel that gives it a nature
    void SinSungBuyeoOpen(uint64_t itemUnique);       // the same with a stone already chosen; 0: none

    // The tab for a guardian or a collection of that grade. Grades of the shop have no tab of their own, only that of
    // all.
    static SinSuClass ClassOf(int grade);
    static int GradeOf(SinSuClass tab);              // the reverse of ClassOf; tables number grades from 1
    static std::string NameOf(const Spirit& spirit); // in the colour of its grade
    static std::string EffectsOf(const Spirit& spirit);

    SinSuMainTab CurMainTab;
    SinSuClass CurSinSuClass;
    int iClickedSinSuID = 0; // the chosen guardian; 0: none

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    Ref<SceneObject> GradeTabCon, SinSuListCon, SinSuInfoCon;
    List<Ref<::ListItem_SinSu>> ListItem_SinSu;
    Ref<Text> Text_SinSuName, Text_SinSuEff, Text_SinSeongEff, Text_SinSuBuJeogCnt;
    Ref<RectTransform> RectTransform_Detail;
    Ref<SuhoIcon> SinSuIcon;
    Ref<Image> Button_Type1_SinSung_Buyeo, Button_Type1_QuickRegist, Button_Type1_Summon;
    Ref<SceneObject> Image_Selected;
    List<Ref<SceneObject>> Checkmark_Main, Checkmark_Inner;
    Ref<SceneObject> Image_Badge_SinSuTab, Image_Badge_CollectionTab, Image_Badge_ConfirmationTab;
    List<Ref<SceneObject>> Image_Badge_SinSu_GradeTab;
    Ref<QuickRegistCon> QuickRegistCon_;
    Ref<::SinSuCombineCon> SinSuCombineCon;
    Ref<::SinSuSuJibContainer> SinSuSuJibContainer;
    Ref<::OwnSinSuSuJibCon> OwnSinSuSuJibCon;
    Ref<::SinSungContainer> SinSungContainer;
    Ref<SinSuConfirmation> m_SinSuConfirmation;

private:
    void ShowMainTab(SinSuMainTab tab, int sid);
    void ShowInnerTab(SinSuClass tab, int sid);
    void ShowParts();
    void ShowConfirmation();
    void ShowDots();                  // red dots on the main tabs, and on the grades that have something new
    List<int> GuardiansOfTab() const; // those that the player has come first, the best at the top
    int SpareOf(int guardian) const;  // how many the player could join; he always keeps one
    void SetSinSuListItem(::ListItem_SinSu& row, int guardian);
    void SetDetailInfo(::ListItem_SinSu& row);
};
