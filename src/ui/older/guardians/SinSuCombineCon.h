// Joins divine beasts that the player has to spare: four of a grade for one of the same grade or the next. A batch
// takes at most 40 of them; what is left over follows when its results were seen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;
class Image;
class SuhoIcon;
class Text;
enum class SinSuClass : int32_t;

class ListItem_SinSuCombine : public Component {
public:
    void ClickListItem(); // gives one back
    void Show(int guardian, int count);
    void ShowEmpty();
    void Flash();

    Ref<SceneObject> Button_SinSu, Image_SinSuBg;
    Ref<SuhoIcon> SinSuIcon;
    Ref<Text> Text_Cnt;
    Ref<Animator> CoverAni;
    int ID = 0, CombineCnt = 0;

    ListItem_SinSuCombine() : Component(Steps::None) {}
};

class SinSuCombineCon : public Component {
public:
    void CombineListInit(); // nothing is registered
    void AddCombineList(int guardian);
    void CombineListItemClick(ListItem_SinSuCombine& slot);
    void ClickAutoRegist();
    void ClickCombine() { Combine(); }
    void Combine();
    void TestCombine();                // for developers: shows an invented result and joins nothing
    void ClickCombineProspectResult(); // what can come of it
    int Registered(int guardian) const;
    int GetRemainMaterialCnt() const;

    void CombineNetworkResult(std::span<const int> Id); // 0 for an empty place
    void Recive_RandomResult();                         // the results were seen

    int GetCombineCost(int cnt) const; // of so many results

    Ref<Image> Button_CombineTry, Button_Type1_ProspectResult;
    Ref<Text> Text_ResultCnt, Text_Cost;
    List<Ref<::ListItem_SinSuCombine>> ListItem_SinSuCombine;

    SinSuCombineCon() : Component(Steps::None) {}

private:
    struct SinSuCombineData {
        int iArr = 0, iCnt = 0; // its slot; how many
    };
    struct Batch {
        int index = 0, cnt = 0;
    };
    List<int> TakeBatch(); // out of what is registered
    void ShowResults(const List<int>& guardians, int left);
    void ShowTotals();
    void Register(int guardian, int slot, int count);
    void SetGrade(std::optional<SinSuClass> grade);
    int SparesOf(SinSuClass grade) const;
    SinSuClass GradeToJoin(SinSuClass shown) const; // that grade; of all of them the lowest that has enough

    Dictionary<int, SinSuCombineData> dicCombineMaterials;
    std::optional<SinSuClass> CombineGrade; // of all that is registered
    List<Batch> SinSu_Info;                 // on its way
};
