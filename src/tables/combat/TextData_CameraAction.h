// Moves of the camera, read from a table. The game itself uses those of its content pack. Their fields are the same,
// and world/camera/CameraActionInfo.h explains them.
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
    // The steps of the zoom and of the camera's way: the second at which each begins, and its speed.
    List<float> fZoom_DetailTime, fZoom_DetailSpeed, fCamera_DetailTime, fCamera_DetailSpeed;
};

class TextData_CameraAction {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_CameraAction*> m_dicTextData_CameraAction; // by the number of the move
};
