// Joins eight stones: four of a grade become another stone. One request joins at most ten times; the other materials
// follow in the next one. It is a page of EightStoneUIContainer, whose list shows the stones that can be taken.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/synthesis/PiecesToJoin.h"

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
    int CountOf(int stone) const { return materials.CountOf(stone); }
    int GetRemainMaterialCnt() const { return materials.Count(); } // those of the present request don't count any more

    List<Ref<::ListItem_ESCombine>> ListItem_ESCombine;
    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<Text>> Text_JemulCnt, Text_JemulNeedCnt;
    List<Ref<SceneObject>> JemulCheckMark, Image_JemulInActive;

    EightStoneCombineCon();

private:
    EightStoneUIContainer& Window() const;
    static void SetErrorMsg(const std::string& strMsg); // shows it as a toast
    void ShowMaterials();
    void ShowTotals();
    void ShowAnew(int stone);       // more or fewer of it are among the materials
    int Joinings() const;           // how many results the materials give
    bool CanOffer(int place) const; // the player has one for each joining
    void UpdateCombineJemulItem();  // shows the offerings, and takes the ticks off those that don't suffice
    // how often stones can be joined until one of the ticked offerings is used up; the highest int if none is ticked
    int GetCombinelimitCntByJemulItem() const;
    static int OfferingCount(int place);               // how many the player has
    void JoinBatch();                                  // joins the first batch of the materials
    void ShowCards(const List<int>& stones, int left); // left: how many are still to be joined
    void UseUp();                                      // the materials of the present request are gone
    void Receive(int stone);

    PiecesToJoin materials;
    std::set<int> tickedOfferings;        // their places
    Dictionary<int, int> eightStone_Info; // the stones of the present request, and how many of each
};
