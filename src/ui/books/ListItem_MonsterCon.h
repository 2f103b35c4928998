// A picture in the monster book: a monster, or a group of monsters of a season. It is bright once all items for the
// monster are handed in, or once the group has its highest grade.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_MonsterDogamInfo;
class _TextData_SeasonMonsterDogam;

// The progress of a group of the season.
struct SeasonProgress {
    int Grade = 0; // 0: no grade is reached yet
    bool IsComplete = false;
    bool HasJustRisen = false; // the row shows an effect for a new grade
    bool HasBadge = false;     // the player hasn't looked at the new grade yet
};

// For a group of a season, DataKey is its number.
class ListItem_MonsterCon : public ListItem {
public:
    void SetMonster(const std::string& imgName, const std::string& monsterName, const _TextData_MonsterDogamInfo& info);
    // Hides the row when nobody knows the group's monster.
    void SetMonster(const _TextData_SeasonMonsterDogam& row, const SeasonProgress& progress);
    void SetBadge(bool on);
    void SetCompleteOff();        // stops the effect
    void ShowHuntTarget(bool on); // whether automatic hunting prefers this monster
    void ShowChosen(bool on);     // must be set whenever the row is filled, since it may show another monster then
    void ClickMonster();

    Ref<Image> Image_Monster;
    Ref<Text> Text_MonsterName;
    Ref<SceneObject> Obj_MonsterBadge, Obj_FrameNotComplete, Obj_FrameComplete, Obj_Filter, _Obj_CompleteEff;
    Ref<SceneObject> _Obj_Season, _Obj_Grade, _Obj_HuntSelectEff;
    Ref<Text> _Text_Grade;

    int iDogamIndex = 0; // the monster's index in the book; 0 for a group of a season

private:
    struct Card { // what both kinds of rows show
        int Npc = 0;
        std::string Picture = "0"; // "0": the one that he has everywhere
        std::string Name;
        bool IsBright = false, IsFramed = false, HasEffect = false, HasBadge = false;
    };
    void Show(const Card& card);
    static std::string ProcessText(const std::string& text); // breaks a name into lines of five characters
};
