/*
 * Opens a popup beside a member's row and passes the chosen action on to the member list. Open
 * remembers the member's number, which ClickBtn later hands over, so it has to run before any
 * button is pressed. Closing also tells the list through AddToolClose.
 */
#include "ui/clans/Control_AddTool.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/ClanActions.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/social/PlayerLists.h"

COMPONENT(Control_AddTool, UICon, FIELDS(AddToolCon, Text_Name, Text_Words, Button_MemberClass, Button_Exile),
          ACTIONS(ClickBtn, Close))

void Control_AddTool::Open(uint32_t unique, const RectTransform& row) {
    const auto member = Game().dicMunpaMemberData.Get(unique);
    // The member may be gone from the clan's data by now; then the popup stays as it was.
    if (!member) return;
    UICon::Open();
    ui32unique = unique;
    Text_Name->SetText(fmt::format("{} ({})", PlayerText(member->name), PlayerLists::Sex(member->mSex)));
    Text_Words->SetText(member->msg.empty() ? NoneText : TypedText(member->msg));

    // The popup opens on the side where the middle of the window is.
    const auto corners = row.WorldCorners();
    // Corners 0 and 2 lie diagonally opposite, so their average is the middle of the row.
    const Vector2 middle{(corners[0].X + corners[2].X) / 2, (corners[0].Y + corners[2].Y) / 2};
    const Vector2 place = Object().Rectangle()->ToLocalPoint(middle).value_or(Vector2{});
    AddToolCon->SetAnchor({0.5f, 0.5f});
    // A row at X = -200 gives pivot 0: the popup's left edge stands there and it extends to the
    // right, towards the middle. From X = 0 on it extends to the left.
    AddToolCon->SetPivot({place.X < 0 ? 0.f : 1.f, place.Y < 0 ? 0.f : 1.f});
    AddToolCon->SetAnchoredPosition(place);

    const bool canUse = StandsOver(UICon_Munpa::MyClass(), MunpaMemberClass{member->mClass});
    SetUsable(Button_MemberClass, canUse);
    SetUsable(Button_Exile, canUse);
}

void Control_AddTool::ClickBtn(Tool tool) {
    MemberListCon& members = *UICon_Munpa::Window().MemberListCon;
    if (tool == ChangeRank)
        members.ClassChangeOpen(ui32unique);
    else if (tool == Exile)
        members.MemberExile(ui32unique);
    else
        ToastWords("SYSTEM.ERROR.Wait.2");
    Close();
}
void Control_AddTool::Close() {
    UICon_Munpa::Window().MemberListCon->AddToolClose();
    UICon::Close();
}
