// The older window of divine beasts: their list with what the chosen one gives and can do, joining them, their
// collections, and those that can still be changed before they are kept.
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
class SinSuUIContainer;
class SuhoIcon;
class Text;
enum class SinSuClass : int32_t;
enum class SinSuMainTab : int32_t;
struct Spirit;

class ListItem_SinSu : public Component {
public:
    void ClickListItem();

    Ref<SuhoIcon> SinSuIcon;
    Ref<Text> Text_Cnt; // those to spare
    Ref<SceneObject> Image_Badge, Image_InActive;
    int ID = 0; // the beast

    ListItem_SinSu() : Component(Steps::None) {}
};

class SinSuUIContainer : public Component {
public:
    SinSuUIContainer();
    static Ref<SinSuUIContainer> Opened(); // none while it is closed
    void Open(int sid);                    // with that beast chosen; 0 for any
    void Close();
    void CallUIAllOff() { Object().SetActive(false); }
    void ClickMainTab(int tab) { ShowMainTab(static_cast<SinSuMainTab>(tab), 0); }
    void ClickInnerTab(int tab) { ShowInnerTab(static_cast<SinSuClass>(tab), 0); }
    void CombineUpdate(); // after some were joined
    void ItemUpdate();    // after the bag has changed

    // --- The list
    void SetSinSuList(int sid); // with that beast chosen; 0 for the first
    void SetSinSuListItem(ListItem_SinSu& row, const Spirit& spirit);
    void ListItemClick(ListItem_SinSu& row);

    // --- What the chosen one can do
    void ClickSummon();
    void ClickQuickRegist();
    void ClickOwnSuJib();
    void ClickSinSungBuyeo() { SinSungBuyeoOpen(0); }
    void SinSungBuyeoOpen(uint64_t itemUnique);

    // The tab that a beast, or a collection, stands on; those of the shop only stand among all.
    static SinSuClass ClassOf(int grade);
    static int GradeOf(SinSuClass tab);              // the other way round: tables count their grades from 1
    static std::string NameOf(const Spirit& spirit); // in the colour of its grade
    static std::string EffectsOf(const Spirit& spirit);

    SinSuMainTab CurMainTab;
    SinSuClass CurSinSuClass;
    int iClickedSinSuID = 0; // 0 for none
    // What was seen since the window opened has no dots any more when it closes.
    bool bSinSuTab = false, bSinSuCollectionTab = false;

    Ref<SceneObject> TitleContainer; // has the bar with the money while it is open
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
    void ShowConfirmation();
    void ShowDots(); // on the tabs, and on the grades of what the tab lists
    void SetDetailInfo(::ListItem_SinSu& row);
};
