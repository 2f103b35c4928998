// The attendance page for new players, and for players who return after a long time. Its last rows show the days. Its
// source is AttendancePage.cpp.
#pragma once

#include "ui/events/AttendancePage.h"

class NewOrReturnMemberAttendCon : public AttendancePage {
public:
    static constexpr int Rows = 14;

    void Open() override;

    Ref<Text> Text_Title;
    Ref<Image> Image_Bg, Image_Character;
    // For each list: first what new players see, then what returning players see.
    List<std::string> TitleKeys{"UI.Event.NewMemberAttend", "UI.Event.ReturnMemberAttend"};
    List<std::string> WarningKeys{"UI.EVENT.FOURTEENDAYS_ATTENDANCE", "UI.EVENT.FOURTEENDAYS_ATTENDANCE"};
    List<Ref<Image>> Sprite_Bgs, Sprite_Characters;

protected:
    int _arrOffset() const override { return Rows - Days().Count(); }
    float PlaceOf(int day) const override;
    bool IsReached(const AttendanceEvent& event, int day) const override;
};
