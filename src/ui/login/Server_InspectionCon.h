// The notice that the server is under maintenance, with the time until it opens.
#pragma once

#include "engine/Component.h"

class Text;

class Server_InspectionCon : public Component {
public:
    Ref<Text> _Text_Comment_1, _Text_Comment_2, _Text_Time;
    Ref<SceneObject> _TimeCon;
    uint32_t _uTime = 0, _uNowTime = 0; // when the server opens, and the present time; both by the server's clock

    void SetTime(uint32_t uNowTime, uint32_t uTime); // shows the notice, and counts down from uNowTime to uTime
    void SetCoemmnt_1(const std::string& strComent); // these write the two texts of the notice
    void SetCoemmnt_2(const std::string& strComent);
    void TimeOff();       // ends the countdown
    void TimeProcess();   // called each second
    void ClickFunction(); // opens the players' community in the browser
    void ClickAnnounce(); // opens the announcement in the browser, and ends the client

    Server_InspectionCon() : Component(Steps::None) {}
};
