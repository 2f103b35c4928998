// The older window of eight stones, with three pages: the stones that are set and those that could be, joining four of
// a grade to another one, and good stones that can be changed before the player takes them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "ui/older/OwnRequests.h"

#include <span>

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

struct CombineData {
    int iArr = 0, iCnt = 0; // its place among the materials, and how many of it
};

class EightStoneUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // all older windows close
    void ClickTab(int index);
    void SetErrorMsg(const std::string& strMsg);

    // --- Stones that are set. A second press on the same stone sets it, or takes it out.
    void SetEightStoneList(int iGrade); // or AllGrades
    void SetListItem_Hold(int arr, int key, int cnt);
    void SetEightStoneEffInfo(); // what all together give
    void SetRegistEightStone();
    void HoldListItemClick(const Ref<::ListItem_ESHold>& row);
    void RegistListItemClick(const Ref<::ListItem_ESRegist>& row);
    void DetailInfoClose();
    void ClickRegistOrRemove();
    void ClickAutoRegist(); // the highest stone for each place
    void RegistResult();    // the last request was granted

    // --- Joining (EightStoneUIContainer_Combine.cpp)
    void CombineTab();
    void AddCombineList(const Ref<::ListItem_ESHold>& row);
    void CombineListItemClick(const Ref<::ListItem_ESCombine>& row);
    void CombineMaterialAutoRegist();
    void ClickJemulItemCheckBox(int iArr);
    void Combine();
    void TestCombine(); // for developers: shows an invented result and joins nothing
    void CombineNetworkResult(std::span<const int> Id, std::span<const int> iJemulCnt);
    void Recive_RandomResult(); // its cards were seen
    void GoShop();
    void ClickCombineProspectResult();
    static int GetCombineCost(int grade, int cnt);
    int GetRemainMaterialCnt() const;

    // --- Changing for others (EightStoneUIContainer_Confirm.cpp)
    void ConfirmationTab();
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count);
    void ListRedrawItemClick(const Ref<ListItem_ESRedraw>& row);
    void ClickConfirm();                       // asks whether to keep the stone
    void ConfirmCheck(bool result);            // the answer
    void ClickChange();                        // asks whether to pay for another one
    void ClickRedrawConfirmation(bool select); // the answer
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex);

    OwnRequests Asked;
    static constexpr int NoGrade = -1, AllGrades = 6, Places = 16; // eight of each board
    EightStoneUIType UIType{};
    int CurGradeTab = NoGrade;
    int Arr = 0; // rows that show stones
    enum DetailOf { Held = 1, Placed = 2 };
    int ClickedID = 0;              // the stone that is told of; 0 none
    DetailOf DetailInfoType = Held; // and where it lies
    List<int> RegistID;             // of the last request, by place
    Dictionary<int, int> dic_EightStoneEff;
    Dictionary<int, CombineData> dicCombineMaterials;
    int CombineGrade = NoGrade; // without materials
    // Good stones that wait to be taken.
    Dictionary<int, STRUCT_REDRAWINFO> m_RedrawIndexInfos; // by their records
    List<STRUCT_REDRAWINFO> m_RedrawInfos;                 // the same in order
    List<int> m_NotStones;                                 // records of other things, which can't be shown
    int m_SelectedESID = 0, m_SelectedESIconID = 0;        // the chosen record, and its stone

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
    Ref<SceneObject> m_Chosen; // what is told of a stone; m_Choose asks for one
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
    static int Free(int stone); // how many of it aren't set
    void Regist(DetailOf type); // sets those that are held, or takes out those that are placed

    void Mark(const Ref<SceneObject>& row, bool hasCaption = true);
    void MarkPlace(const Ref<SceneObject>& place);
    void PressStone(const Ref<SceneObject>& row, int id, DetailOf type);
    void SetDetailInfo(const Ref<SceneObject>& row, int id, DetailOf type);
    void RegistResultSet(int stone);
    DetailOf requested = Held; // whom the last request was about
    void RegistIDInit();

    void CombineListInit();
    void ShowMaterials();
    void ShowTotals();
    void SetGrade(int grade); // or NoGrade
    int SparesOf(int grade) const;
    int GradeToJoin() const; // the one that is shown; of all of them the lowest that has enough
    void UpdateCombineJemulItem();
    int GetCombinelimitCntByJemulItem() const; // how many joinings the ticked offerings last for; any without
    int OfferingCount(int place) const;
    List<int> TakeBatch(); // out of the materials, as the request takes them
    void UseUp(std::span<const int> iJemulCnt);
    void Receive(int stone);

    void EmptyConfirmInfo();
    void ShowChange(const STRUCT_REDRAWINFO& record);
    static std::optional<int> ChangeCost(const STRUCT_REDRAWINFO& record); // none after the last change

    Array<uint64_t, 4> JemulItemUid;
    List<Batch> eightStone_Info; // what is being joined
};
