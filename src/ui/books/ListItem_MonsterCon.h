// A monster of the monster book, or a group of those of the season: lit once its reward was taken.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_MonsterDogamInfo;
class _TextData_SeasonMonsterDogam;

class ListItem_MonsterCon : public ListItem {
public:
    void SetMonster(const std::string& imgName, const std::string& monsterName, const _TextData_MonsterDogamInfo& info);
    void SetMonster(const _TextData_SeasonMonsterDogam& row, bool compelete, bool rankup, bool badge, int grade);
    void SetBadge(bool on);
    void SetCompleteOff();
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
