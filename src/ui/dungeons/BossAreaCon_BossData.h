// The details of the chosen boss on the map of a boss area: its picture, its difficulty, when it comes and what it can
// drop.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
class _TextData_NPCInfo_New;
struct LiveBossArea;

class BossAreaCon_BossData : public UICon {
public:
    void Close() override;
    void OpenSound() override {}
    void SetBossData(const LiveBossArea& state); // if the boss is dead, shows the next one
    void OnClick_Close() { Close(); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Text> _Text_Name, _Text_RespawnTime, _Text_Difficulty, _Text_From;
    Ref<Image> _Image_TextName_Background, _Image_BossImage;
    Ref<InfinitScroll> _infinitScroll;
    List<int> List_DropIndex;
    int Group = 0, Local = 0; // the group and the area in it whose boss is shown, from 1; 0: none

private:
    void Clear();
    void SetNpcData(const _TextData_NPCInfo_New& npc, bool isDead);
    void ListDrops(int npc, int dropList);
    void AwaitNext(uint32_t time); // counts down to the time at which the next boss comes

    CountDown regeneration;
};
