// Two panels of the clan's armories: what each level of them gives, and who has put in how much.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/clans/GuildArmoryRows.h"

#include <span>

struct stGuildArmoryScore;

// The armories stand in a column; below the unfolded one stand its levels.
class UICon_ConfirmWin_GuildArmoryBenefit : public Component {
public:
    void Open(int iGuildArmory_GroupIndex, int iGuildArmory_Level);
    void ClickSubType(int iGuildArmoryGroupIndex, int iGuildArmoryLevel); // unfolds it at that level, or folds it again
    void ClickArmory(int iGuildArmoryGroupIndex);                         // at the level that the clan has reached
    void SetSubTab_Init(int iGuildArmoryGroupIndex);                      // unfolds it
    void ClickSubTab(int index) { SubTab(index); }
    void SubTab(int iGuildArmory_StepLevel); // what that level gives, from 0
    void SetGuildArmoryBenefitStat();        // of the chosen level
    void Close();

    Ref<Text> _Text_Title;
    List<Ref<Text>> _Text_SubTabList; // of the levels; each one's parent is the tab
    List<Ref<Text>> _Text_Type;       // the armories
    List<Ref<Image>> _Image_Type;     // their arrows; each one's parent is the row
    Ref<Text> Text_AbilityStatTitle, Text_AbilityStatSub;
    List<Ref<Listitem_GuildArmoryBenefitStat>> Listitem_GuildArmoryBenefitStats;
    static constexpr int NoArmory = -1;
    int _iSubType = NoArmory; // the unfolded armory
    int _iSubTabIndex = 0;    // of its levels: 0 is the first level

    UICon_ConfirmWin_GuildArmoryBenefit() : Component(Steps::None) {}

private:
    void FoldAll();
};

class UICon_ConfirmWin_GuildArmoryContribution : public Component {
public:
    void Open();
    void ClickSubType(int subTypeIndex); // 0 all armories, then each; asks the server
    void SetGuildArmoryContribution(std::span<const stGuildArmoryScore> stGuildArmoryScoreArr);
    void MemberArmoryContributionDataList_AddCheck(std::span<const stGuildArmoryScore> stGuildArmoryScoreArr);
    void Close();

    List<Ref<Text>> _Text_SubType_TabList;
    List<Ref<SceneObject>> _Obj_SubType_Selected;
    List<Ref<ListItem_ArmoryMemberContribution>> ListItem_ArmoryMemberContributions;
    List<MemberArmoryContributionData> MemberArmoryContributionDataList;
    Ref<Text> Text_MemberArmoryContribution_None;
    int iSelect_subTypeIndex = 0; // the tab

    UICon_ConfirmWin_GuildArmoryContribution() : Component(Steps::None) {}

private:
    static constexpr int AllArmories = -1;
    int ChosenArmory() const; // of that tab
    void TellItIsEmpty();     // since nobody has put in anything, or nobody can yet
    void Add(uint32_t member, int64_t points);
};
