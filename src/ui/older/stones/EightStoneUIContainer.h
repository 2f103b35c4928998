// The older window of eight stones, in three pages. On the first the player sets stones, on the second he joins them
// (EightStoneCombineCon), and on the third he can change good new stones before he keeps them (EightStoneConfirmation).
// The stones that he has stand beside the first two.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/OwnRequests.h"

class EightStoneCombineCon;
class EightStoneConfirmation;
class EightStoneIcon;
class Image;
class ListItem_ESHold;
class ListItem_ESRegist;
class ScrollView;
class Text;
class _TextData_EightStoneInfo;

// The pages of the window.
enum class EightStoneUIType : int32_t { Regist = 0, Combine = 1, Confirmation = 2 };

class EightStoneUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff();      // called when all older windows close
    void ClickTab(int index); // index: an EightStoneUIType

    // --- The list of the player's stones
    void ListStones(int iGrade); // those of a grade, or of AllGrades
    // The player has chosen what to list. On the second page this also takes all stones out of the materials.
    void SetEightStoneList(int iGrade);
    // Shows a stone (key) in that row of the list; cnt: how many aren't set. Those that are to be joined are left out.
    void SetListItem_Hold(int arr, int key, int cnt);
    void ShowLeft(int stone); // how many of it are left, now that some were put to those that are joined, or taken back
    // Puts the frame around the row of the chosen stone; null: none is chosen.
    void Mark(const Ref<SceneObject>& row, bool hasCaption = true);

    // --- Setting stones. A second press on the same stone sets it, or takes it out
    void SetEightStoneEffInfo(); // shows what all set stones give together; no stone is chosen any more
    void SetRegistEightStone();  // shows the stones that are set
    void HoldListItemClick(const Ref<::ListItem_ESHold>& row);
    void RegistListItemClick(const Ref<::ListItem_ESRegist>& row);
    void DetailInfoClose();     // no stone is chosen any more
    void ClickRegistOrRemove(); // sets the chosen stone, or takes it out
    void ClickAutoRegist();     // sets the best stone for each place
    void RegistResult();        // the server has accepted the last request to set stones or take them out
    static std::string StatsOf(const _TextData_EightStoneInfo& row);

    OwnRequests Asked;
    static constexpr int AllGrades = 6; // in place of a grade
    EightStoneUIType UIType{};
    int CurGradeTab = AllGrades; // the grade that is listed
    enum DetailOf { Held = 1, Placed = 2 };
    int ClickedID = 0;              // the stone whose details are shown; 0: none
    DetailOf DetailInfoType = Held; // whether that stone is in the list or set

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
    Ref<EightStoneCombineCon> CombineCon;
    Ref<EightStoneConfirmation> ConfirmationCon;

    EightStoneUIContainer() : Component(Steps::None) {}

private:
    void MarkPlace(const Ref<SceneObject>& place);
    void PressStone(const Ref<SceneObject>& row, int id, DetailOf type);
    void SetDetailInfo(const Ref<SceneObject>& row, int id, DetailOf type);
    void RegistIDInit();   // no stone is asked for yet
    void Regist(int what); // asks for the stones in RegistID; what: CP_EightStone_Regist::Equip or Release

    List<int> RegistID; // the stones that are asked for, by place; 0: none
};
