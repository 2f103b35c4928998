/*
 * Shows who asks to join an army in a fixed set of rows, and sends the answers. Open clears the
 * rows and asks the server; the reply arrives in RequestListResult, which fills them from the top
 * and sets whether their buttons work. A press goes from the row up to the panel, which adds the
 * castle and sends the order. The row itself stays until another list arrives.
 */
#include "ui/older/castles/MercenaryRecruitAcceptCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/OlderWindows.h"

COMPONENT(ListItem_MercenaryRequest, Component,
          FIELDS(Text_Level, Image_Job, Text_Name, Text_Munpa, Button_Accept, Button_Refuse),
          ACTIONS(ClickAccept, ClickRefuse))
COMPONENT(MercenaryRecruitAcceptCon, Component, FIELDS(Text_None, list_ListItem_MercenaryRequest), ACTIONS(Close))

void MercenaryRecruitAcceptCon::Open(int castle) {
    castleID = castle;
    ShowPart(&Object(), true);
    // Hides the people of the castle opened before while the new list is on its way. The words for
    // an empty list are hidden too, as nobody knows yet whether it is empty.
    for (const Ref<ListItem_MercenaryRequest>& row : list_ListItem_MercenaryRequest) ShowPart(row, false);
    ShowPart(Text_None, false);
    Game().networkMain->GetMercenaryRequestList(castle);
}
void MercenaryRecruitAcceptCon::Close() {
    ShowPart(&Object(), false);
}

void MercenaryRecruitAcceptCon::RequestListResult(int castle, std::span<const MercenaryRequest> people,
                                                  bool canAnswer) {
    // The answer can come after the panel was closed or opened for another castle.
    if (castle != castleID || !Object().ActiveSelf()) return;
    int next = 0;
    // Entries with id 0 are empty places. Ids 7, 0, 9 fill rows 0 and 1 and leave next at 2, from
    // where the rows are hidden. People beyond the last row are not shown.
    for (const MercenaryRequest& who : people)
        if (who.charUnique != 0 && list_ListItem_MercenaryRequest.Has(next))
            list_ListItem_MercenaryRequest[next++]->Set(who);
    ShowPart(Text_None, next == 0);
    for (; list_ListItem_MercenaryRequest.Has(next); ++next) ShowPart(list_ListItem_MercenaryRequest[next], false);
    LetAnswer(canAnswer);
}
void MercenaryRecruitAcceptCon::LetAnswer(bool canAnswer) {
    for (const Ref<ListItem_MercenaryRequest>& row : list_ListItem_MercenaryRequest) row->LetAnswer(canAnswer);
}
void MercenaryRecruitAcceptCon::Answer(uint32_t who, bool isAdmitted) {
    CastleOrders::AnswerVolunteer(castleID, who, isAdmitted);
}

void ListItem_MercenaryRequest::Set(const MercenaryRequest& who) {
    uCUnique = who.charUnique;
    Text_Level->SetText(LevelOfPlayerText(who.level, PlayerLevel::Named));
    ShowOlderJob(Image_Job, PCJob{who.job});
    Text_Name->SetText(PlayerText(who.name.Text()));
    const std::string clan = who._Munpa_Info.munpaName;
    Text_Munpa->SetText(ClanText(clan, NoneText));
    ShowPart(&Object(), true);
}
void ListItem_MercenaryRequest::LetAnswer(bool canAnswer) {
    SetUsable(Button_Accept, canAnswer);
    SetUsable(Button_Refuse, canAnswer);
}
void ListItem_MercenaryRequest::ClickAccept() {
    Object().GetComponentInParent<MercenaryRecruitAcceptCon>()->Answer(uCUnique, true);
}
void ListItem_MercenaryRequest::ClickRefuse() {
    Object().GetComponentInParent<MercenaryRecruitAcceptCon>()->Answer(uCUnique, false);
}
