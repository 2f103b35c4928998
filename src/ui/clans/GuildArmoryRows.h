// Rows of the popups that tell what the clan's armories give and who has filled them.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

struct MemberArmoryContributionData {
    int iMemberJob = 0;
    std::string strMemberName;
    int64_t lMemberArmoryContribution = 0; // points
};

class ListItem_ArmoryMemberContribution : public ListItem {
public:
    void Set(const MemberArmoryContributionData& data);

    Ref<Image> Image_MemberJob;
    Ref<Text> Text_MemberName, Text_MemberContribution;
};

class Listitem_GuildArmoryBenefitStat : public ListItem {
public:
    void Set(const std::string& abilityStr, const std::string& probStr);

    Ref<Text> Text_Ablilty, Text_Probablity;
};
