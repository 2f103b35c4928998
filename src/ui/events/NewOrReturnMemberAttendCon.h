// The page for who is new, or has come back. The rewards fill the last of its rows. Its source is AttendancePage.cpp.
#pragma once

#include "ui/events/AttendancePage.h"

enum class AttendType : int32_t;

class NewOrReturnMemberAttendCon : public AttendancePage {
public:
    static constexpr int Rows = 14;

    void Open() override;
    void RewardResult(); // the chosen day's reward was given

    Ref<Text> Text_Title;
    Ref<Image> Image_Bg, Image_Character;
    // Of each kind of member: the new one, then the other.
    List<std::string> TitleKeys{"UI.Event.NewMemberAttend", "UI.Event.ReturnMemberAttend"};
    List<std::string> WarningKeys{"UI.EVENT.FOURTEENDAYS_ATTENDANCE", "UI.EVENT.FOURTEENDAYS_ATTENDANCE"};
    List<Ref<Image>> Sprite_Bgs, Sprite_Characters;
    AttendType attendType{};
    int _arrOffset = -1; // the first row with a reward, since it was opened

protected:
    enum_EventData Kind() const override;
    const Rewards& Days() const override;
    int FirstRow() const override { return Rows - Days().Count(); }
    float PlaceOf(int day) const override;
    bool IsReached(const AttendanceEvent& event, int day) const override;
};
