/*
 * Draws one icon and keeps the cover over it in step with the time of its effect. The calls that
 * take a record go through Show, which stores the record and has BuffCool_Use_ISmallIcon read it
 * again each second, so the bar need not report the time. A plain picture has no time, so it
 * cancels such calls and goes without a cover.
 */
#include "ui/buffs/BuffInfoSmallIcon.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/BuffRecords.h"
#include "game/texts/TextColours.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(BuffInfoSmallIcon, Component, FIELDS(Image_Icon, Image_Cool, Image_Cool_Force, fForceCool),
          ACTIONS(BuffCool_Use_ISmallIcon, BuffForceCool, SetBuffIcon_PS))
OPTIONAL(BuffInfoSmallIcon, Image_Cool_Force, fForceCool, BuffForceCool, SetBuffIcon_PS) // for layouts

void BuffInfoSmallIcon::Cover(bool on) {
    if (Image_Cool) Image_Cool->SetFillAmount(0);
    ShowPart(Image_Cool, on);
    ShowPart(Image_Cool_Force, false);
    fForceCurCool = 0;
}

// Source and number are cleared together, so that Shows no longer finds the old effect here and
// the bar can give the icon to another one.
void BuffInfoSmallIcon::OffIcon() {
    Object().SetActive(false);
    Cover(false);
    source = Source::None;
    ID = 0;
    iBuff_Type = InNoOrder;
}

void BuffInfoSmallIcon::Show(const std::shared_ptr<IBuff_Base>& record) {
    _IBuff_Base = record;
    ID = record->i32Index();
    // Ends the calls for the effect shown before, including a forced pause, whose cover is hidden
    // below.
    CancelAllDelayed();
    if (!record->bHasBuff()) return OffIcon();
    DrawBuffIcon(Image_Icon, *record);
    Cover(!record->bPassive());
    if (!record->bPassive()) Repeat("BuffCool_Use_ISmallIcon", 0, 1);
}
void BuffInfoSmallIcon::SetBuffIcon(Source from, const std::shared_ptr<IBuff_Base>& Ibuff_Base, int type) {
    source = from;
    iBuff_Type = type;
    Show(Ibuff_Base);
}
void BuffInfoSmallIcon::SetBuffIcon_PS(const std::string& strSprite, int sid) {
    CancelAllDelayed();
    source = Source::Picture;
    ID = sid;
    DrawBuffIcon(Image_Icon, BuffPicture{strSprite, AtlasType::BundleSkill});
    Cover(false);
}
void BuffInfoSmallIcon::SetPKGradeRemain(const std::shared_ptr<csBuff_Villain>& rank) {
    Object().SetActive(true);
    Show(rank);
    const enum_TextColor tint = rank->_isGrace ? enum_TextColor::White : enum_TextColor::Blur;
    Image_Icon->SetColor(TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(tint)));
}

void BuffInfoSmallIcon::BuffCool_Use_ISmallIcon() {
    // The bar itself hides the icon.
    if (!_IBuff_Base || !_IBuff_Base->bHasBuff()) return CancelDelayed("BuffCool_Use_ISmallIcon");
    DrawBuffIcon(Image_Icon, *_IBuff_Base);
    Image_Cool->SetFillAmount(_IBuff_Base->fNomarized_RemainTime());
}

// The cover is drawn before the time moves on. With fForceCool at 1, four calls fill it to 0,
// 0.25, 0.5 and 0.75, and the fourth also hides it and ends the calls.
void BuffInfoSmallIcon::BuffForceCool() {
    constexpr float Step = 0.25f;
    if (Image_Cool_Force && fForceCool > 0) Image_Cool_Force->SetFillAmount(fForceCurCool / fForceCool);
    fForceCurCool += Step;
    const bool isOver = fForceCurCool >= fForceCool;
    ShowPart(Image_Cool_Force, !isOver);
    if (isOver) CancelDelayed("BuffForceCool");
}
