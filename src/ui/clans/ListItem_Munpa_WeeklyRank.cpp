#include "ui/clans/ListItem_Munpa_WeeklyRank.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/records/ClanRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_Munpa_WeeklyRank, ListItem,
          FIELDS(OwnGround, Text_Munpa_Rank, Image_Member_Mark, Text_Member_Class, Text_Member_Name,
                 Text_Member_TitleName, Text_Member_WContribute),
          ACTIONS())

void ListItem_Munpa_WeeklyRank::Set(int rank, const MunpaMemberData& member) {
    PlayerLists::MarkOwn(OwnGround, {.Character = member.uCUnique});
    PlayerLists::ShowPlace(Text_Munpa_Rank, rank);
    const auto face = UIManager::instance->GetCharProfileImage(member.iPcindex);
    PlayerLists::ShowFace(Image_Member_Mark, face, member.name, Text_Member_Name);
    Text_Member_Class->SetText(GameNames::GetMunpaClassStr(member.mClass));
    Text_Member_TitleName->SetText(GameNames::GetMyungho(member.iMyeonghoIndex));
    Text_Member_WContribute->SetText(ScoreText(member.WeeklyContribution));
}
