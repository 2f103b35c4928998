/*
 * Fills the rows of an armory's two popups by turning one record or one pair of strings into
 * labels and a job picture; the rows keep no copy, so changed data needs another Set.
 */
#include "ui/clans/GuildArmoryRows.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_ArmoryMemberContribution, ListItem,
          FIELDS(Image_MemberJob, Text_MemberName, Text_MemberContribution), ACTIONS())
COMPONENT(Listitem_GuildArmoryBenefitStat, ListItem, FIELDS(Text_Ablilty, Text_Probablity), ACTIONS())

void ListItem_ArmoryMemberContribution::Set(const MemberArmoryContributionData& data) {
    PlayerLists::ShowJob(Image_MemberJob, static_cast<PCJob>(data.iMemberJob));
    Text_MemberName->SetText(PlayerText(data.strMemberName));
    Text_MemberContribution->SetText(ScoreText(data.lMemberArmoryContribution));
}
// Both strings are shown as they come, so the caller must format the number.
void Listitem_GuildArmoryBenefitStat::Set(const std::string& abilityStr, const std::string& probStr) {
    Text_Ablilty->SetText(abilityStr);
    Text_Probablity->SetText(probStr);
}
