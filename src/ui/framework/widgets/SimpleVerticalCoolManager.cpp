#include "ui/framework/widgets/SimpleVerticalCoolManager.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"

COMPONENT(SimpleVerticalCoolManager, Component, FIELDS(Image_Cool, fCoolTime), ACTIONS())

void SimpleVerticalCoolManager::CoolStart() {
    if (!Image_Cool || IsShown(Image_Cool)) return;
    cooling.Begin(fCoolTime, fCoolTime);
    Image_Cool->SetFillAmount(1);
    ShowPart(Image_Cool, true);
}
void SimpleVerticalCoolManager::TimeOff() {
    if (!Image_Cool) return;
    Image_Cool->SetFillAmount(0);
    ShowPart(Image_Cool, false);
}
void SimpleVerticalCoolManager::Step() {
    if (!IsShown(Image_Cool)) return;
    if (cooling.IsOver()) return TimeOff();
    Image_Cool->SetFillAmount(cooling.PartLeft());
}
