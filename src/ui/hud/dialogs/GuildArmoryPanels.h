// Two panels of the clan's armories: what each level of them gives, and who has put in how much.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/clans/GuildArmoryRows.h"

#include <span>

struct stGuildArmoryScore;

// The armories stand in a column. One of them can be unfolded: then its levels stand below it.
class UICon_ConfirmWin_GuildArmoryBenefit : public Component {
public:
    void Open(int iGuildArmory_GroupIndex, int iGuildArmory_Level);
    // Unfolds the armory and chooses that level. If it is unfolded already, it is folded again.
    void ClickSubType(int iGuildArmoryGroupIndex, int iGuildArmoryLevel);
    void ClickArmory(int iGuildArmoryGroupIndex);    // as ClickSubType, with the level that the clan has reached
    void SetSubTab_Init(int iGuildArmoryGroupIndex); // unfolds that armory, after the one before was folded
    void ClickSubTab(int index) { SubTab(index); }
    void SubTab(int iGuildArmory_StepLevel); // chooses a level and shows what it gives; 0 is the first level
    void SetGuildArmoryBenefitStat();        // shows the stats of the chosen level
    void Close();

    Ref<Text> _Text_Title;
    List<Ref<Text>> _Text_SubTabList; // the names of the levels; the parent of each label is its tab
    List<Ref<Text>> _Text_Type;       // the names of the armories
    List<Ref<Image>> _Image_Type;     // the arrows beside the armories; the parent of each arrow is its row
    Ref<Text> Text_AbilityStatTitle, Text_AbilityStatSub;
    List<Ref<Listitem_GuildArmoryBenefitStat>> Listitem_GuildArmoryBenefitStats;
    static constexpr int NoArmory = -1;
    int _iSubType = NoArmory; // the armory that is unfolded
    int _iSubTabIndex = 0;    // the chosen level of that armory; 0 is the first level

    UICon_ConfirmWin_GuildArmoryBenefit() : Component(Steps::None) {}

private:
    void Fold(); // folds the armory that is unfolded
    void HideStats();
};

class UICon_ConfirmWin_GuildArmoryContribution : public Component {
public:
    void Open();
    // Chooses a tab (0: all armories, 1: the first armory and so on) and asks the server for the list.
    void ClickSubType(int subTypeIndex);
    void SetGuildArmoryContribution(std::span<const stGuildArmoryScore> stGuildArmoryScoreArr);
    void Close();

    List<Ref<Text>> _Text_SubType_TabList;
    List<Ref<SceneObject>> _Obj_SubType_Selected;
    List<Ref<ListItem_ArmoryMemberContribution>> ListItem_ArmoryMemberContributions;
    List<MemberArmoryContributionData> MemberArmoryContributionDataList;
    Ref<Text> Text_MemberArmoryContribution_None;
    int iSelect_subTypeIndex = 0; // the chosen tab

    UICon_ConfirmWin_GuildArmoryContribution() : Component(Steps::None) {}

private:
    static constexpr int AllArmories = -1;
    int ChosenArmory() const; // the armory of the chosen tab, from 0, or AllArmories
    // Fills the list below with what each member has put into the chosen armory.
    void MemberArmoryContributionDataList_AddCheck(std::span<const stGuildArmoryScore> stGuildArmoryScoreArr);
    void TellItIsEmpty(); // says that nobody has put in anything, or that the armory has to be opened first
    void Add(uint32_t member, int64_t points);
};
