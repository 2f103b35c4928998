// The older window of eight stones, in three pages. On the first the player sets stones, on the second he joins four
// stones of a grade into another one, and on the third he can change good new stones before he keeps them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "ui/older/OlderRedraws.h"
#include "ui/older/OwnRequests.h"

class Button;
class EightStoneIcon;
class EightStoneInfinityScroll;
class Image;
class ListItem_ESCombine;
class ListItem_ESHold;
class ListItem_ESRedraw;
class ListItem_ESRegist;
class ScrollView;
class Text;
class _TextData_EightStoneInfo;
enum class EightStoneUIType : int32_t;

// Stones of one kind that are to be joined.
struct CombineData {
    int iArr = 0, iCnt = 0; // its place among the materials; how many of these stones
};

class EightStoneUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff();                         // called when all older windows close
    void ClickTab(int index);                    // index: an EightStoneUIType
    void SetErrorMsg(const std::string& strMsg); // shows it as a toast

    // --- Setting stones. A second press on the same stone sets it, or takes it out
    void SetEightStoneList(int iGrade); // lists the stones of a grade, or of AllGrades
    // Shows a stone (key) in that row of the list; cnt: how many aren't set. Those that are to be joined are left out.
    void SetListItem_Hold(int arr, int key, int cnt);
    void SetEightStoneEffInfo(); // shows what all set stones give together
    void SetRegistEightStone();  // shows the stones that are set
    void HoldListItemClick(const Ref<::ListItem_ESHold>& row);
    void RegistListItemClick(const Ref<::ListItem_ESRegist>& row);
    void DetailInfoClose();     // no stone is chosen any more
    void ClickRegistOrRemove(); // sets the chosen stone, or takes it out
    void ClickAutoRegist();     // sets the best stone for each place
    void RegistResult();        // the server has accepted the last request to set stones or take them out

    // --- Joining (EightStoneUIContainer_Combine.cpp)
    void CombineTab();                                               // begins with no materials
    void AddCombineList(const Ref<::ListItem_ESHold>& row);          // puts one stone to the materials
    void CombineListItemClick(const Ref<::ListItem_ESCombine>& row); // takes one out again
    void CombineMaterialAutoRegist();                                // puts as many there as can be joined
    void ClickJemulItemCheckBox(int iArr); // ticks the offering ("Jemul") at that place, or takes the tick away
    void Combine();                        // joins the first batch of the materials
    void TestCombine();                    // for developers: shows an invented result without joining stones
    void CombineNetworkResult(std::span<const int> Id); // Id: the stones that were made
    void Recive_RandomResult();                         // the player has seen all results
    void GoShop();
    void ClickCombineProspectResult();             // shows which stones can come out
    static int GetCombineCost(int grade, int cnt); // in coins; cnt: the number of results
    int GetRemainMaterialCnt() const;              // how many stones are among the materials

    // --- Changing new stones (EightStoneUIContainer_Confirm.cpp)
    void ConfirmationTab();
    // The server has sent a page of the list. _count: all entries, also those that haven't come yet.
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count);
    void ListRedrawItemClick(const ListItem_ESRedraw& row);
    void ClickConfirm();                                     // asks whether to keep the stone
    void ConfirmCheck(bool result);                          // result: the player wants to keep the stone
    void ClickChange();                                      // asks whether to pay for another stone
    void ClickRedrawConfirmation(bool select);               // select: the player wants to pay for another stone
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex); // the entry has got another stone
    void MarkRedraw(const Ref<SceneObject>& cell);           // null: no entry that is chosen is in view

    OwnRequests Asked;
    static constexpr int NoGrade = -1, AllGrades = 6, Places = 16; // two boards with eight places each
    EightStoneUIType UIType{};
    int CurGradeTab = NoGrade; // the grade that is listed
    enum DetailOf { Held = 1, Placed = 2 };
    int ClickedID = 0;                                // the stone whose details are shown; 0: none
    DetailOf DetailInfoType = Held;                   // whether that stone is in the list or set
    List<int> RegistID;                               // for each place, the stone of the last request; 0: none
    Dictionary<int, CombineData> dicCombineMaterials; // by stone
    OlderRedraws::Entries m_RedrawIndexInfos;         // good new stones that the player hasn't kept yet
    List<int> m_NotStones;  // entries of other things than stones, which this window can't show
    int m_SelectedESID = 0; // the chosen entry; 0: none

    Ref<SceneObject> TitleContainer, CenterEff, Image_Selected, Image_Selected_RegistLoc, DetailInfo, EffectInfo,
        Image_BotBG, m_ConfirmBadge;
    List<Ref<SceneObject>> Checkmarks, Containers, Image_Active, ListItem_ESLine;
    Ref<ScrollView> ScrollRect_EightStone;
    List<Ref<::ListItem_ESHold>> ListItem_ESHold;
    List<Ref<::ListItem_ESRegist>> ListItem_ESRegist;
    Ref<Text> Text_Selected, Text_Detail_Name, Text_Detail_Cnt, Text_Detail_Explain, Text_RegistOrRemove,
        Text_Effect_Explain;
    Ref<EightStoneIcon> Detail_EightStoneIcon;
    Ref<Image> Button_Type1_Detail;

    List<Ref<::ListItem_ESCombine>> ListItem_ESCombine;
    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<Text>> Text_JemulCnt, Text_JemulNeedCnt;
    List<Ref<SceneObject>> JemulCheckMark, Image_JemulInActive;

    Ref<EightStoneInfinityScroll> m_EightStoneInfinityScroll;
    Ref<SceneObject> m_Chosen; // holds the details of a stone; m_Choose asks the player to choose one
    Ref<Text> m_Choose, m_Text_None, m_Text_Detail_Name, m_Text_Detail_Effect, m_Text_ESChangeCost, m_Text_ESRemainTime,
        m_Text_ESRemainCount, m_Text_ConfirmESInfo, m_Text_ConfirmESChangeCost;
    Ref<EightStoneIcon> m_Detail_EightStoneIcon, m_Right_EightStoneIcon;
    Ref<Button> m_Button_Confirm, m_Button_Change;
    Ref<SceneObject> m_ConfirmContainer;

    EightStoneUIContainer() : Component(Steps::None) {}

private:
    struct Batch {
        int index, cnt;
    };
    static const _TextData_EightStoneInfo* RowOf(int stone);
    static std::string StatsOf(const _TextData_EightStoneInfo& row);
    static void Give(int stone);
    static int Free(int stone); // how many of these stones aren't set
    void Regist(int what);      // what: CP_EightStone_Regist::Equip or Release, for the stones of RegistID

    void Mark(const Ref<SceneObject>& row, bool hasCaption = true);
    void MarkPlace(const Ref<SceneObject>& place);
    void PressStone(const Ref<SceneObject>& row, int id, DetailOf type);
    void SetDetailInfo(const Ref<SceneObject>& row, int id, DetailOf type);
    void RegistResultSet(int stone);
    int requested = CP_EightStone_Regist::Equip; // what the last request was for
    void RegistIDInit();

    void CombineListInit();
    void ShowMaterials();
    void ShowTotals();
    int CombineGrade() const; // the grade of all materials; NoGrade while there are none
    int SparesOf(int grade) const;
    int GradeToJoin() const; // the shown grade; if all are shown, the lowest grade with enough stones
    void TickOffering(int place, bool isTicked);
    bool CanOffer(int place) const; // the player has one for each joining
    void UpdateCombineJemulItem();
    // how often stones can be joined until one of the ticked offerings is used up; the highest int if none is ticked
    int GetCombinelimitCntByJemulItem() const;
    static int OfferingCount(int place); // how many the player has
    List<int> TakeBatch();               // takes the stones for one request out of the materials
    void UseUp();                        // the materials of the present request are gone
    void Receive(int stone);

    void EmptyConfirmInfo();
    void ShowChange(const STRUCT_REDRAWINFO& entry);
    const _TextData_EightStoneInfo* ChosenRow() const; // of the chosen entry; null without one

    std::set<int> tickedOfferings; // their places
    List<Batch> eightStone_Info;   // the stones of the present request
};
