/*
 * Shows the notice of the maintenance and counts down to the opening. SetTime stores both server
 * times, and TimeProcess then moves the present time on by itself, without reading the device's
 * clock.
 */
#include "ui/login/Server_InspectionCon.h"

#include "engine/Device.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/texts/TimeTexts.h"
#include "net/DEFINE_URL.h"
#include "ui/framework/CountDown.h"

COMPONENT(Server_InspectionCon, Component, FIELDS(_Text_Comment_1, _Text_Comment_2, _Text_Time, _TimeCon),
          ACTIONS(TimeProcess, ClickFunction, ClickAnnounce))

void Server_InspectionCon::SetCoemmnt_1(const std::string& strComent) {
    _Text_Comment_1->SetText(strComent);
}
void Server_InspectionCon::SetCoemmnt_2(const std::string& strComent) {
    _Text_Comment_2->SetText(strComent);
}

void Server_InspectionCon::SetTime(uint32_t uNowTime, uint32_t uTime) {
    Object().SetActive(true);
    _uNowTime = uNowTime;
    _uTime = uTime;
    _TimeCon->SetActive(false);
    // Ends a countdown from an earlier call, so that two never run together and count twice as
    // fast.
    TimeOff();
    if (uNowTime >= uTime) return;
    _TimeCon->SetActive(true);
    Repeat("TimeProcess", 0, 1);
}
void Server_InspectionCon::TimeOff() {
    CancelDelayed("TimeProcess");
    _Text_Time->SetText(TimeLeftText(0, TimeForm::WideClockWithHours));
}
void Server_InspectionCon::TimeProcess() {
    // From 100 to 103 it writes 2, then 1, and at 103 TimeOff writes zero. Comparing first keeps
    // the unsigned difference from wrapping.
    if (++_uNowTime >= _uTime) return TimeOff();
    CountDown::Write(_Text_Time, _uTime - _uNowTime, TimeLeftText(_uTime - _uNowTime, TimeForm::WideClockWithHours));
}
void Server_InspectionCon::ClickFunction() {
    Device().OpenAddress(DEFINE_URL::cafe_url_main);
}
void Server_InspectionCon::ClickAnnounce() {
    Client().Announce_ConfirmRecive();
}
