// The notice of a server under maintenance, with the time until it opens.
#pragma once

#include "engine/Component.h"

class Text;

class Server_InspectionCon : public Component {
public:
    Ref<Text> _Text_Comment_1, _Text_Comment_2, _Text_Time;
    Ref<SceneObject> _TimeCon;
    uint32_t _uTime = 0, _uNowTime = 0; // when it opens, and now; on the server's clock

    void SetTime(uint32_t uNowTime, uint32_t uTime); // shows the notice, and counts from the first to the second
    void SetCoemmnt_1(const std::string& strComent);
    void SetCoemmnt_2(const std::string& strComent);
    void TimeOff();       // counts no more
    void TimeProcess();   // each second
    void ClickFunction(); // the players' community in the browser
    void ClickAnnounce(); // the announcement, and the end of the client

    Server_InspectionCon() : Component(Steps::None) {}
};
