// The page of the clan's window with its raids: the bosses that the clan can summon, and the one that it has summoned.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Clans.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Control_MunpaRaid_Detail;
class Image;
class ScrollView;
class Text;
class _TextData_MunpaRaid;

class ListItem_Munpa_Raid : public ListItem {
public:
    void Setting(const _TextData_MunpaRaid& info);
    void ClickListItem() override; // asks the server for the raid's state; the answer opens the raid's window
    void ClickRewardList();

    Ref<Text> Text_BossName, Text_summonGrade;
    Ref<Image> Img_RaidBg;
    const _TextData_MunpaRaid* data = nullptr;
};

class MunpaRaidCon : public UICon {
public:
    void Open() override;

    // --- Answers of the server
    void Receive_RaidInfo(int _i32BossIndex); // the state of that raid is known: opens its window
    // The answer to Request_RaidProcess, or news of another member's. For Summon_Check it names the summoned boss (0:
    // none). _i32Type: a value of RaidProcess_Type.
    void Receive_RaidProcess(int _i32BossIndex, int difficulty, int _i32Type);

    // --- For the summoned boss, which the panel shows
    void Request_RaidProcess(RaidProcess_Type _Type); // Join: enters the fight; Summon_Check: asks which boss it is
    void RaidProcess_Update();                        // asks which boss is summoned now

    Ref<ScrollView> ScrollRect_Raids;
    List<Ref<ListItem_Munpa_Raid>> listItem_Munpa_Raids;
    Ref<Control_MunpaRaid_Detail> control_MunpaRaid_;

protected:
    void Disabled() override;

private:
    void ShowCalled(int boss, int difficulty); // the summoned boss; 0: none
};
