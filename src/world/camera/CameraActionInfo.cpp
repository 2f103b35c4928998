/*
 * Turns the JSON of a content pack into records of camera actions, and evaluates the curves in
 * them. Load asks the pack in DataHolder for a record by its index, FromPack fills one from the
 * bytes of an entry, and Curve::At later reads the points stored there.
 */
#include "world/camera/CameraActionInfo.h"

#include "engine/Json.h"
#include "tables/DataHolder.h"

// Expects points in ascending order of time and holds the end values outside them. With (0, 0),
// (0.5, 0.8) and (1, 1), time 0.25 gives 0.4. Two points at the same time make a jump, and no
// division by zero, because a time equal to `to` moves on to the next pair.
float Curve::At(float time) const {
    if (Points.empty()) return Clamp01(time);
    if (time <= Points.front().first) return Points.front().second;
    for (size_t i = 1; i < Points.size(); ++i) {
        const auto& [from, low] = Points[i - 1];
        const auto& [to, high] = Points[i];
        if (time < to) return Lerp(low, high, (time - from) / (to - from));
    }
    return Points.back().second;
}

std::shared_ptr<CameraActionInfo> CameraActionInfo::FromPack(const PackEntry& entry) {
    Json json = Json::Parse(entry.Bytes);
    auto info = std::make_shared<CameraActionInfo>();
    info->iIndex = json["iIndex"].Int();
    info->iCamera_LookAt = json["iCamera_LookAt"].Int();
    info->bShadow = json["bShadow"].Bool();
    const std::pair<const char*, float*> numbers[] = {
        {"fZoom_Speed", &info->fZoom_Speed},
        {"fCamera_Speed", &info->fCamera_Speed},
        {"fZoom_Move", &info->fZoom_Move},
        {"fCamera_Move", &info->fCamera_Move},
        {"fCamera_Height", &info->fCamera_Height},
        {"fCamera_Angle", &info->fCamera_Angle},
        {"fCamera_BlurDelay", &info->fCamera_BlurDelay},
        {"fBlur_Amount", &info->fBlur_Amount},
        {"fBlur_Radius", &info->fBlur_Radius},
        {"fBlur_Focusing", &info->fBlur_Focusing},
        {"fAction_RetrunDelay", &info->fAction_RetrunDelay},
        {"fNPCTalk_Time", &info->fNPCTalk_Time},
    };
    // The value from the struct is handed over as the fallback, so defaults such as 20 for
    // fZoom_Move are declared in one place.
    for (const auto& [name, number] : numbers) *number = static_cast<float>(json[name].Real(*number));
    for (const auto& [name, curve] :
         {std::pair{"Zoom_Curve", &info->Zoom_Curve}, {"Camera_Curve", &info->Camera_Curve}}) {
        Json points = json[name];
        for (int i = 0; i < points.Count(); ++i) curve->Points.emplace_back(points[i][0].Real(), points[i][1].Real());
    }
    return info;
}

std::shared_ptr<CameraActionInfo> CameraActionInfo::Load(int index) {
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_CameraActionInfo;
    // Index 7 asks for "CameraActionInfo_7". Without the pack the result is null as well.
    return pack ? pack->Load<CameraActionInfo>(fmt::format("CameraActionInfo_{}", index)) : nullptr;
}
