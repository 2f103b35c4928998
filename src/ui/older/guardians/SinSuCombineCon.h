// Joins spare guardians (divine beasts): four of a grade become one of the same grade or the next. One request joins at
// most 40 of them; the rest follows once the player has seen the results.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/OwnRequests.h"

class Animator;
class Image;
class SuhoIcon;
class Text;
enum class SinSuClass : int32_t;

// A slot: guardians of one kind that are to be joined.
class ListItem_SinSuCombine : public Component {
public:
    void ClickListItem(); // takes one guardian out of the slot
    void Show(int guardian, int count);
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
    void CombineListInit();                                 // empties all slots
    void AddCombineList(int guardian);                      // registers one more of this kind
    void CombineListItemClick(ListItem_SinSuCombine& slot); // takes one out again
    void ClickAutoRegist();                                 // registers as many as can be joined
    void ClickCombine();
    void Combine();                     // joins the first batch of those that are registered
    void TestCombine();                 // for developers: shows an invented result and joins nothing
    void ClickCombineProspectResult();  // shows which guardians can come out
    int Registered(int guardian) const; // how many of this kind; those of a batch that is being joined don't count
    int GetRemainMaterialCnt() const;   // the same for all kinds

    void CombineNetworkResult(std::span<const int> Id); // Id: the new guardians; 0 for an empty place
    void Recive_RandomResult();                         // the player has seen the results: joins the next batch

    int GetCombineCost(int cnt) const; // in coins; cnt: the number of results

    OwnRequests Asked;
    // The guardians of the last request, and how many of each. The answer may come after the window has closed.
    Dictionary<int, int> SinSu_Info;

    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<::ListItem_SinSuCombine>> ListItem_SinSuCombine;

    SinSuCombineCon() : Component(Steps::None) {}

private:
    struct SinSuCombineData {
        int iArr = 0, iCnt = 0; // the guardian's slot; how many are registered
    };
    List<int> TakeBatch(); // takes the guardians for one request out of those that are registered
    void ShowResults(const List<int>& guardians, int left);
    void ShowTotals();
    void Register(int guardian, int slot, int count);
    void SetGrade(std::optional<SinSuClass> grade);
    int SparesOf(SinSuClass grade) const; // how many of a grade can be registered
    // the shown grade; if all are shown, the lowest grade with enough guardians
    SinSuClass GradeToJoin(SinSuClass shown) const;

    Dictionary<int, SinSuCombineData> dicCombineMaterials;
    std::optional<SinSuClass> CombineGrade; // the grade of all registered guardians; empty while there are none
};
