// The older window for talismans and mounts. Its pages: talismans by grade, to be used with a press; joining them;
// mounts to ride, of which five that are fully grown join to another one; and sets of mounts that make stronger.
#pragma once

#include "ui/older/talismans/Joining.h"

class ScrollView;

class BuJeogUIContainer : public Component {
public:
    enum Page { Talismans, Joining, Mounts, Sets };

    void Open();
    void Close();
    void CallUIAllOff(); // all older windows close
    void ClickPage(int page);
    void Refresh(); // what the player has is another now

    // --- Talismans
    void SelectGrade(int iGrade);
    void ClickBack(); // to the choice of a grade
    void Use(int talisman);
    void ClickAutoUse(); // another one follows when the effect of one ends
    void ShowAutoUse();

    // --- Mounts
    void ListMounts();
    void ShowLeftMounts(int unseen); // the same ones anew, but for one that a card still hides
    static int RiddenMount();        // whose figure the own mount has; 0 without one
    void Ride(int mount);
    void ClickGetOffHorse();

    Ref<SceneObject> TitleContainer, GradeListContainer, FavoritesContainer, SelectGradeList;
    List<Ref<SceneObject>> Checkmarks, Pages;
    Ref<ScrollView> ListByGrade;
    Ref<Image> Button_Back, Button_GetOffHorse;
    Ref<Text> Text_NoTalismans, Text_HowToUse;
    Ref<SceneObject> Image_AutoUse;
    List<Ref<::ListItem_BuJeog>> ListItem_BuJeog;
    List<Ref<::ListItem_Horse>> ListItem_Horse_F;
    List<Ref<::ListItem_Collection>> ListItem_Collection;
    Ref<BuJeogCombineCon> CombineCon;
    Ref<::HorseCombineCon> HorseCombineCon;
    static constexpr int NoGrade = -1;
    int SelectedGrade = NoGrade;

    BuJeogUIContainer() : Component(Steps::None) {}

private:
    void ListSets();
    int page = Talismans;
};
