// The older window for talismans ("BuJeog") and mounts, in four pages: talismans by grade, each of which is used with a
// press; joining talismans; mounts to ride, and joining five fully grown ones into another; and sets of mounts that
// make the player stronger.
#pragma once

#include "ui/older/talismans/MountJoining.h"
#include "ui/older/talismans/TalismanJoining.h"

class ScrollView;

class BuJeogUIContainer : public Component {
public:
    enum Page { Talismans, Joining, Mounts, Sets };

    void Open();
    void Close();
    void CallUIAllOff();        // called when all older windows close
    void ClickPage(int chosen); // chosen: a Page
    void Refresh();             // lists the talismans anew after they have changed

    // --- Talismans
    void SelectGrade(int iGrade); // lists the talismans of that grade
    void ClickBack();             // back to the choice of a grade
    void Use(int talisman);
    void ClickAutoUse(); // switches whether another talisman is used when the effect of one ends
    void ShowAutoUse();  // shows that switch

    // --- Mounts
    static List<int> OwnMounts();
    void ListMounts(); // those that the player has
    // draws the listed mounts anew, except for the one that the player hasn't seen yet (unseen)
    void ShowLeftMounts(int unseen);
    static int RiddenMount(); // the mount whose looks the character rides; 0: none
    void Ride(int mount);     // gets on it, or gives the ridden one its looks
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
    int SelectedGrade = NoGrade; // the listed grade; NoGrade while the player chooses one

    BuJeogUIContainer() : Component(Steps::None) {}

private:
    void ListSets();
    int page = Talismans;
};
