/*
 * Choose saves the choice and shows it, Restore reads it back, and Suspend turns the mark off
 * without touching what is saved.
 */
#include "ui/enhancement/KeptChoice.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"

void KeptChoice::Offer(bool isThere) {
    ShowPart(box, isThere);
}
void KeptChoice::Choose(bool nowOn) {
    Preferences().SetInt(savedAs, nowOn);
    Show(nowOn);
}
void KeptChoice::Restore() {
    Show(Preferences().GetInt(savedAs) == 1);
}
void KeptChoice::Suspend() {
    Show(false);
}
void KeptChoice::Show(bool nowOn) {
    isOn = nowOn;
    ShowPart(mark, nowOn);
}
