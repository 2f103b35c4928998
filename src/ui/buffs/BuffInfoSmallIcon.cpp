#include "ui/buffs/BuffInfoSmallIcon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/BuffRecords.h"
#include "game/texts/TextColours.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(BuffInfoSmallIcon, Component, FIELDS(Image_Icon, Image_Cool), ACTIONS(BuffCool_Use_ISmallIcon))

void BuffInfoSmallIcon::Cover(bool on) {
    if (Image_Cool) Image_Cool->SetFillAmount(0);
    ShowPart(Image_Cool, on);
}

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
