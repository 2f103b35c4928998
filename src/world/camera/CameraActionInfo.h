// How the camera moves to somebody and shows him: one record of a content pack. ui/framework/CameraActions.cpp plays
// it.
#pragma once

#include "engine/ContentPack.h"
#include "engine/Numbers.h"

// Leads from 0 to 1 through points; without any it is a straight line.
class Curve {
public:
    float At(float time) const; // (CameraActionInfo.cpp)
    std::vector<std::pair<float, float>> Points;
};

struct CameraActionInfo {
    static constexpr std::string_view PackType = "cameraaction";
    static std::shared_ptr<CameraActionInfo> FromPack(const PackEntry& entry); // (CameraActionInfo.cpp)
    static std::shared_ptr<CameraActionInfo> Load(int index);                  // null for an unknown index

    enum Known { OfDeparture = 1, OfArrival = 2 }; // of the own character, by their iIndex
    int iIndex = 0;
    float fZoom_Speed = 0, fCamera_Speed = 0;   // seconds; below 0 there is no zoom and no flight
    float fZoom_Move = 20;                      // the field of view at the end
    float fCamera_Move = 0, fCamera_Height = 0; // how far from him and how high it stands then, in units of the world
    enum Side : int { BehindToTheLeft = -1, Front, Back, Right, Left };
    float fCamera_Angle = 0; // a Side
    Side LooksFrom() const { return static_cast<Side>(TruncateToInt<int>(fCamera_Angle)); }
    int iCamera_LookAt = 0; // 1: it turns to him on its way
    bool TurnsToHim() const { return iCamera_LookAt == 1; }
    // Above 0: the seconds after the flight until the picture blurs, all at once. Otherwise the blur grows with the
    // zoom. On the way back it fades, unless this is BlurStays.
    float fCamera_BlurDelay = 0;
    static constexpr float BlurStays = -1;
    bool BlursWithZoom() const { return fCamera_BlurDelay <= 0; }
    bool BlurFades() const { return fCamera_BlurDelay != BlurStays; }
    float fBlur_Amount = 0, fBlur_Radius = 0; // of the edges, at full strength; see PostProcessManage::ChangeSideBlur
    static constexpr float NoFringe = -1;
    float fBlur_Focusing = NoFringe; // strength of the colour fringe; NoFringe: the edges blur instead
    float fAction_RetrunDelay = 0;   // by how many seconds the way back takes longer
    float fNPCTalk_Time = 1;         // the part of the action, 0 to 1, after which the talk opens
    bool bShadow = false;            // fades the shadows
    // How fast both run: the part that is done after a part of their time.
    Curve Zoom_Curve, Camera_Curve;
};
