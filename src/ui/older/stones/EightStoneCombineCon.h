// Joins eight stones: four of a grade become another stone. One request joins at most ten times; the other materials
// follow in the next one. It is a page of EightStoneUIContainer, whose list shows the stones that can be taken.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class EightStoneIcon;
class EightStoneUIContainer;
class Image;
class ListItem_ESHold;
class Text;

// A stone that is going to be joined.
class ListItem_ESCombine : public Component {
public:
    void ClickListItem(); // takes one of them out

    int ID = 0, CombineCnt = 0; // the stone, 0 for none; how many of it
    Ref<SceneObject> Button_ES;
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Cnt;

    ListItem_ESCombine() : Component(Steps::None) {}
};

// Stones of one kind that are to be joined.
struct CombineData {
    int iArr = 0, iCnt = 0; // its place among the materials; how many of these stones
};

class EightStoneCombineCon : public Component {
public:
    void CombineTab();                                               // begins with no materials
    void CombineListInit();                                          // takes all stones out of the materials
    void AddCombineList(const Ref<::ListItem_ESHold>& row);          // puts one stone to the materials
    void CombineListItemClick(const Ref<::ListItem_ESCombine>& row); // takes one out again
    void CombineMaterialAutoRegist();                                // puts as many there as can be joined
    void ClickJemulItemCheckBox(int iArr); // ticks the offering ("Jemul") at that place, or takes the tick away
    void Combine();                        // joins the materials, batch by batch
    void TestCombine();                    // for developers: shows an invented result without joining stones
    void CombineNetworkResult(std::span<const int> Id); // Id: the stones that were made
    void Recive_RandomResult();                         // the player has seen all results
    void GoShop();
    void ClickCombineProspectResult();             // shows which stones can come out
    static int GetCombineCost(int grade, int cnt); // in coins; cnt: the number of results
    int CountOf(int stone) const;                  // how many of these stones are among the materials
    int GetRemainMaterialCnt() const;              // the same for all

    List<Ref<::ListItem_ESCombine>> ListItem_ESCombine;
    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<Text>> Text_JemulCnt, Text_JemulNeedCnt;
    List<Ref<SceneObject>> JemulCheckMark, Image_JemulInActive;

    EightStoneCombineCon() : Component(Steps::None) {}

private:
    struct Batch {
        int index, cnt;
    };
    EightStoneUIContainer& Window() const;
    static void SetErrorMsg(const std::string& strMsg); // shows it as a toast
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
    void JoinBatch();                    // joins the first batch of the materials
    List<int> TakeBatch();               // takes the stones for one request out of the materials
    void UseUp();                        // the materials of the present request are gone
    void Receive(int stone);

    Dictionary<int, CombineData> dicCombineMaterials; // by stone
    std::set<int> tickedOfferings;                    // their places
    List<Batch> eightStone_Info;                      // the stones of the present request
};
