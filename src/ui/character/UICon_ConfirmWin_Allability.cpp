/*
 * Fills a dialog with a title, a list of stats and, for a total of at least 1, the progress, then
 * fits the height of the window to the text.
 */
#include "ui/character/UICon_ConfirmWin_Allability.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/looks/GoalBar.h"

COMPONENT(UICon_ConfirmWin_Allability, DialogWindow,
          FIELDS(Text_ConfirmTitle, Text_Ability, Text_Achieved, _Obj_NoneList, Image_Achieved, BotCon, rect_Content),
          ACTIONS())

void UICon_ConfirmWin_Allability::SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility,
                                                        int achieve, int total) {
    Open();
    Text_ConfirmTitle->SetText(strTitle);
    Text_Ability->SetText(strAbility);
    FitToLines();
    ShowPart(BotCon, total >= 1);
    if (total >= 1) ShowCollected(Image_Achieved, Text_Achieved, achieve, total);
    ShowPart(_Obj_NoneList, strAbility.empty());
}

// The window is as high as its text needs. A long text can be scrolled.
void UICon_ConfirmWin_Allability::FitToLines() {
    constexpr float Least = 320, Most = 800;
    if (!rect_Content) return;
    // The text has just changed, so the layout is renewed before its height is read.
    rect_Content->Content->RebuildNow();
    RectTransform& window = *Object().Rectangle();
    // The height of the window outside the visible part of the list. A window of 500 with a
    // viewport of 300 has 200 around it: content of 450 then gives 650, while content of 700 would
    // give 900 and is held at 800.
    const float around = window.Height() - rect_Content->Viewport->Height();
    window.SetHeight(std::clamp(rect_Content->Content->Height() + around, Least, Most));
}
