// The chosen boss of an area: its picture, how hard it is, when it comes and what it can drop.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;

class BossAreaCon_BossData : public UICon {
public:
    void Close() override;
    void OpenSound() override {}
    void SetBossData(const BossAreaInfo& state); // of a dead one's successor
    void OnClick_Close() { Close(); }
    void OnClick_Go(); // leads there, in the area itself
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Text> _Text_Name, _Text_RespawnTime, _Text_Difficulty, _Text_From;
    Ref<Image> _Image_TextName_Background, _Image_BossImage;
    Ref<SceneObject> Button_Go;
    Ref<InfinitScroll> _infinitScroll;
    List<int> List_DropIndex;
    int Group = 0, Local = 0; // the area that is shown; 0 none

private:
    void Clear();
    bool SetNpcData(int npc, bool isDead); // false for an unknown one
    void ListDrops(int npc, int dropList);
    void AwaitNext(uint32_t time); // the next boss comes then

    Int3 place;
    CountDown regeneration;
};
