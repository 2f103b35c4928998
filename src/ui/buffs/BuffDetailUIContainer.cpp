/*
 * Shows either a running buff or a plain text in the same view. Both ways go through Show, which
 * opens the view and stops the timer of the previous buff. For a buff, a timer then redraws the
 * icon and the remaining time, and closes the view when the buff is over. The last buff is kept in
 * shown, so ReOpen can return to it after a text.
 */
#include "ui/buffs/BuffDetailUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/BuffRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"

// The timer calls SetTime_Interface by its name as a string, so renaming it means changing the
// action here and each Repeat and CancelDelayed, too.
COMPONENT(Buff_Explain, Component, FIELDS(_Name, _Contents), ACTIONS())
COMPONENT(BuffDetailUIContainer, UICon, FIELDS(Text_Name, _Icon, _Effect, _Time, _Scroll),
          ACTIONS(Close, ReOpen, SetTime_Interface))
OPTIONAL(BuffDetailUIContainer, ReOpen) // for layouts

void Buff_Explain::SetExplain(const std::string& Name, const std::string& Contents) {
    _Name->SetText(Name);
    _Contents->SetText(Contents);
    // Without a name the title is hidden; the view for plain texts uses this for its only part.
    ShowPart(_Name, !Name.empty());
}

void BuffDetailUIContainer::Show(const std::string& name) {
    UICon::Open();
    // A timer left from a buff would write that buff's icon and time over a plain text, and close
    // the view when the buff ends.
    CancelDelayed("SetTime_Interface");
    Text_Name->SetText(name);
    if (_Scroll) _Scroll->SetVerticalPosition(1);
}
void BuffDetailUIContainer::DetailOpen(const std::shared_ptr<IBuff_Base>& record) {
    Show(record->GetNameAndLevel());
    // Has to be set before ShowTime and the timer, as both read it.
    shown = record;
    DrawBuffIcon(_Icon, *record);
    ShowPart(_Icon, true);
    _Effect->SetExplain(record->Helps() ? Words("BuffDetailUIContainer.DetailOpen.67.28")
                                        : Words("BuffDetailUIContainer.DetailOpen.Debuff"),
                        WithoutEmptyDecimals(record->Get_BuffEffect()));
    ShowTime("BuffDetailUIContainer.DetailOpen.69.26");
    Repeat("SetTime_Interface", 0, 0.1f);
}
// Leaves shown as it is, which is what lets ReOpen bring the buff back.
void BuffDetailUIContainer::DetailOpen(const std::string& strName, const std::string& strExplain) {
    Show(strName);
    ShowPart(_Icon, false); // such a text has no icon
    _Effect->SetExplain("", WithoutEmptyDecimals(strExplain));
    _Time->SetExplain("", "");
}
// Does nothing if no buff has been shown yet. If the buff has ended in the meantime, the timer
// closes the view again.
void BuffDetailUIContainer::ReOpen() {
    if (shown) DetailOpen(shown);
}

void BuffDetailUIContainer::Close() {
    // Takes the selection off the row, so that the window doesn't mark a row whose details are
    // gone. The window may be missing.
    if (const auto window = UIManager::instance->Find<UICon_Buff>(enum_UICon::UICon_Buff)) window->Unselect();
    UICon::Close();
}

// Needs shown to be set. A buff without a text for its time gets no title either, so the part
// stays empty.
void BuffDetailUIContainer::ShowTime(const char* title) {
    const std::string time = shown->GetText_Time();
    _Time->SetExplain(time.empty() ? "" : Words(title), time);
}
void BuffDetailUIContainer::SetTime_Interface() {
    if (!shown || !shown->bHasBuff()) {
        // Stops the timer first; Close doesn't do it.
        CancelDelayed("SetTime_Interface");
        return Close();
    }
    DrawBuffIcon(_Icon, *shown);
    ShowTime("BuffDetailUIContainer.SetTime_Interface.156.26");
}
