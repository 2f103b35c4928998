// Passes looks on to the model. Without one, nothing happens.
#include "world/Model.h"
#include "world/ModelSocket.h"

void ModelSocket::Dress(const Wear& wear, const std::string& hero) {
    // The socket remembers no looks. After SetModel the new model has to be dressed again.
    if (_Model) _Model->Dress(wear, hero);
}
void ModelSocket::Hide(bool isHidden) {
    // A figure is hidden by an alpha of 0, while its object stays active and its opacity is kept:
    // at opacity 0.5, undissolved and with an opaque flash colour, showing it again gives alpha
    // 0.5.
    if (_Model) _Model->Hide(isHidden);
}
void ModelSocket::SetColorOpacity(float Opacity) {
    if (_Model) _Model->SetColorOpacity(Opacity);
}
void ModelSocket::SetOpacity(float Opacity) {
    if (_Model) _Model->SetOpacity(Opacity);
}
void ModelSocket::SetDissolveColor(const Color& color) {
    if (_Model) _Model->SetDissolveColor(color);
}
void ModelSocket::SetDissolveAmount(float Amount) {
    // On a figure this multiplies with the opacity: half dissolved at opacity 0.5 leaves a quarter
    // of the flash colour's alpha.
    if (_Model) _Model->SetDissolveAmount(Amount);
}
void ModelSocket::SetAfterimage() {
    if (_Model) _Model->SetAfterimage();
}
void ModelSocket::ClickObject(bool bClick, bool bOurSide) {
    if (_Model) _Model->ClickObject(bClick, bOurSide);
}
void ModelSocket::ChangeOutlineColor(bool IsOurSide) {
    if (_Model) _Model->ChangeOutlineColor(IsOurSide);
}
void ModelSocket::SetPlayer(bool IsPlayer) {
    if (_Model) _Model->SetPlayer(IsPlayer);
}
void ModelSocket::CutOutOnOff(bool On) {
    if (_Model) _Model->CutOutOnOff(On);
}
void ModelSocket::SetAlive(bool IsAlive) {
    if (_Model) _Model->SetAlive(IsAlive);
}
void ModelSocket::EffectOn(MODEL_EFFECT_TYPE type) {
    if (_Model) _Model->EffectOn(type);
}
void ModelSocket::EffectOff(MODEL_EFFECT_TYPE type) {
    if (_Model) _Model->EffectOff(type);
}
void ModelSocket::EffectAllOff() {
    if (_Model) _Model->EffectAllOff();
}
