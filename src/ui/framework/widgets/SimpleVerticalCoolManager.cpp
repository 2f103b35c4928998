/*
 * Shows a cover over a button for a fixed time: CoolStart starts the clock, Step empties the
 * cover, and TimeOff hides it.
 */
#include "ui/framework/widgets/SimpleVerticalCoolManager.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/CoolDown.h"

COMPONENT(SimpleVerticalCoolManager, Component, FIELDS(Image_Cool, fCoolTime), ACTIONS())

void SimpleVerticalCoolManager::CoolStart() {
    // The visible cover itself marks a running rest, so a second press can't restart the clock.
    if (!Image_Cool || IsShown(Image_Cool)) return;
    cooling.Begin(fCoolTime, fCoolTime);
    FillCover(Image_Cool, fCoolTime, fCoolTime);
    ShowPart(Image_Cool, true);
}
void SimpleVerticalCoolManager::TimeOff() {
    if (!Image_Cool) return;
    FillCover(Image_Cool, 0, fCoolTime);
    ShowPart(Image_Cool, false);
}
void SimpleVerticalCoolManager::Step() {
    if (!IsShown(Image_Cool)) return;
    if (cooling.IsOver()) return TimeOff();
    FillCover(Image_Cool, cooling.PartLeft(), 1);
}
