// Moves of the camera, as a table tells them. The game shows those of its content pack,
// world/camera/CameraActionInfo.h, which says what the fields mean: both have the same.
#pragma once

#include "engine/Containers.h"

class _TextData_CameraAction {
public:
    int iIndex = 0;
    float fZoom_Speed = 0, fZoom_Move = 0;
    float fCamera_Speed = 0, fCamera_Move = 0, fCamera_Height = 0, fCamera_Angle = 0;
    int iCamera_LookAt = 0;
    float fCamera_BlurDelay = 0, fBlur_Amount = 0, fBlur_Radius = 0, fBlur_Focusing = 0;
    float fAction_RetrunDelay = 0;
    // Steps of the zoom and of the way: when each begins, in seconds, and how fast it is.
    List<float> fZoom_DetailTime, fZoom_DetailSpeed, fCamera_DetailTime, fCamera_DetailSpeed;
};

class TextData_CameraAction {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_CameraAction*> m_dicTextData_CameraAction; // by number
};
