// Joins spare guardians (divine beasts): four of a grade become one of the same grade or the next. One request joins at
// most 40 of them; the rest follows once the player has seen the results.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/OwnRequests.h"
#include "ui/older/synthesis/PiecesToJoin.h"

class Animator;
class Image;
class SuhoIcon;
class Text;

using SinSuCombineData = CombineData; // guardians of one kind

// A slot: guardians of one kind that are to be joined.
class ListItem_SinSuCombine : public Component {
public:
    void ClickListItem(); // takes one guardian out of the slot
    void Show(int guardian, const SinSuCombineData& registered);
    void ShowEmpty();
    void Flash();

    Ref<SceneObject> Button_SinSu, Image_SinSuBg;
    Ref<SuhoIcon> SinSuIcon;
    Ref<Text> Text_Cnt;
    Ref<Animator> CoverAni;
    int ID = 0, CombineCnt = 0; // the guardian, 0 if the slot is empty; how many of it

    ListItem_SinSuCombine() : Component(Steps::None) {}
};

class SinSuCombineCon : public Component {
public:
    void CombineListInit();                                       // empties all slots
    void AddCombineList(int guardian);                            // registers one more of this kind
    void CombineListItemClick(const ListItem_SinSuCombine& slot); // takes one out again
    void ClickAutoRegist();                                       // registers as many as can be joined
    void ClickCombine();
    void Combine();                    // joins the first batch of those that are registered
    void TestCombine();                // for developers: shows an invented result and joins nothing
    void ClickCombineProspectResult(); // shows which guardians can come out
    // How many of this kind. Those of the present request don't count any more.
    int Registered(int guardian) const { return materials.CountOf(guardian); }
    int GetRemainMaterialCnt() const { return materials.Count(); } // the same for all kinds

    // The panel if this answers its request, even if it was closed meanwhile; otherwise null. kind: a SpiritKind
    static Ref<SinSuCombineCon> TakeAnswer(int kind);
    void TakeJoined(std::span<const int> made);         // the guardians of the last request have become these
    void CombineNetworkResult(std::span<const int> Id); // Id: the new guardians; 0 for an empty place
    void Recive_RandomResult();                         // the player has seen the results: joins the next batch

    int GetCombineCost(int cnt) const; // in coins; cnt: the number of results

    OwnRequests Asked;
    // The guardians of the last request, and how many of each. The answer may come after the window has closed.
    Dictionary<int, int> SinSu_Info;

    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<::ListItem_SinSuCombine>> ListItem_SinSuCombine;

    SinSuCombineCon();

private:
    void BeginAnew(); // no guardian is registered any more, and the list beside this panel shows what the player has
    void ShowCards(const List<int>& guardians, int left); // left: how many are still to be joined
    void ShowTotals();
    void ShowMaterials();
    void ShowAnew(); // other guardians are registered now

    PiecesToJoin materials;
};
