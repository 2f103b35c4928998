// The panel for a group of monsters of the season: its grade, the rewards so far, and the rewards of the next grade.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Control_BookWarp;
class Image;
class ItemIcon_New;
class Text;
class _TextData_SeasonMonsterDogam;

class SeasonMonsterInfoCon : public Component {
public:
    void SetMonsterInfo(int season, int groupIdx);
    void ClickWarp();

    Ref<Image> Image_Monster;
    Ref<Text> _MonsterInfoText, _CurRewardText, _NextRewardText;
    Ref<SceneObject> _CurRewardCon, _CurRewardItemCon, _NextRewardCon, _NextRewardItemCon;
    List<Ref<ItemIcon_New>> _CurRewardItems, _NextRewardItems;
    Ref<Control_BookWarp> _Control_Warp;

    SeasonMonsterInfoCon() : Component(Steps::None) {}

private:
    void ShowReached(int season, int group, int grade);
    void ShowNext(const _TextData_SeasonMonsterDogam* next);

    const _TextData_SeasonMonsterDogam* _curInfo = nullptr;
};
