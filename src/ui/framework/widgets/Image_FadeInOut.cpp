/*
 * Runs one endless routine that sets the alpha of the picture and its companions together. Play
 * begins again with the first picture; Stop ends the routine, makes the images transparent and
 * switches the picture's object off.
 */
#include "ui/framework/widgets/Image_FadeInOut.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"

COMPONENT(Image_FadeInOut, Component,
          FIELDS(List_Image, _Image_Show, List_ImageETC, _fFadeInTime, _fReadyTime, _fFadeOutTime, _fFadeOutAfterTime),
          ACTIONS(Play, Stop))
OPTIONAL(Image_FadeInOut, List_ImageETC) // other images that fade together with the picture

void Image_FadeInOut::Play() {
    Object().SetActive(true);
    // Without this a second Play would leave two routines setting the same colours.
    Stop();
    Start(_Ie_AllFadeInOut, AllFadeInOut());
}

void Image_FadeInOut::Stop() {
    // The class name is needed, since this class's own Stop hides the inherited one.
    Component::Stop(_Ie_AllFadeInOut);
    _Ie_AllFadeInOut = nullptr;
    SetColorAll({1, 1, 1, 0});
    if (_Image_Show) _Image_Show->Object().SetActive(false);
}

void Image_FadeInOut::SetColorAll(const Color& color) {
    for (const Ref<Image>& image : List_ImageETC) image->SetColor(color);
    if (_Image_Show) _Image_Show->SetColor(color);
}

Routine Image_FadeInOut::AllFadeInOut() {
    _Image_Show->Object().SetActive(true);
    List<std::string> pictures = Split(List_Image, "|", EmptyParts::Drop);
    // With no pictures the loop ends at once, before the remainder could divide by zero.
    for (int i = 0; !pictures.Empty(); i = (i + 1) % pictures.Count()) {
        _Image_Show->SetSpriteName(pictures[i]);
        for (float time = 0; time < _fFadeInTime; time += Clock::FixedStep) {
            // With a fade of 2 seconds, 0.5 seconds give an alpha of 0.25. A fade of 0 skips the
            // loop, so nothing is divided by it.
            SetColorAll({1, 1, 1, time / _fFadeInTime});
            co_await NextFixedStep();
        }
        // The loop ends short of full alpha, so it is set here.
        SetColorAll(Color::White);
        co_await Seconds(_fReadyTime);
        for (float time = 0; time < _fFadeOutTime; time += Clock::FixedStep) {
            SetColorAll({1, 1, 1, 1 - time / _fFadeOutTime});
            co_await NextFixedStep();
        }
        SetColorAll({1, 1, 1, 0});
        co_await Seconds(_fFadeOutAfterTime);
    }
}
