// Rows of the two popups of an armory: the stats that it gives, and which members have given how much to it.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

struct MemberArmoryContributionData {
    int iMemberJob = 0; // a PCJob
    std::string strMemberName;
    int64_t lMemberArmoryContribution = 0; // the points that the member has given
};

class ListItem_ArmoryMemberContribution : public ListItem {
public:
    void Set(const MemberArmoryContributionData& data);

    Ref<Image> Image_MemberJob;
    Ref<Text> Text_MemberName, Text_MemberContribution;
};

class Listitem_GuildArmoryBenefitStat : public ListItem {
public:
    void Set(const std::string& abilityStr, const std::string& probStr); // the stat, and by how much it grows

    Ref<Text> Text_Ablilty, Text_Probablity;
};
