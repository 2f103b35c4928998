// A monster of the monster book, or a group of those of the season: lit once its reward was taken.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_MonsterDogamInfo;
class _TextData_SeasonMonsterDogam;

// How far a group of the season has come.
struct SeasonProgress {
    int Grade = 0; // 0 before the first
    bool IsComplete = false;
    bool HasJustRisen = false; // the row shines for a moment
    bool HasBadge = false;     // the player hasn't looked at the new grade
};

class ListItem_MonsterCon : public ListItem {
public:
    void SetMonster(const std::string& imgName, const std::string& monsterName, const _TextData_MonsterDogamInfo& info);
    void SetMonster(const _TextData_SeasonMonsterDogam& row, const SeasonProgress& progress);
    void SetBadge(bool on);
    void SetCompleteOff();        // it no longer shines
    void ShowHuntTarget(bool on); // automatic hunting prefers it
    void ShowChosen(bool on);     // the frame goes with the monster, not with the row that showed it
    void ClickMonster();

    Ref<Image> Image_Monster;
    Ref<Text> Text_MonsterName;
    Ref<SceneObject> Obj_MonsterBadge, Obj_FrameNotComplete, Obj_FrameComplete, Obj_Filter, _Obj_CompleteEff;
    Ref<SceneObject> _Obj_Season, _Obj_Grade, _Obj_HuntSelectEff;
    Ref<Text> _Text_Grade;

    int iDogamIndex = 0; // in the book; of the season the group
    int iNpcIndex = 0;

private:
    static std::string ProcessText(const std::string& text); // breaks a long name
};
