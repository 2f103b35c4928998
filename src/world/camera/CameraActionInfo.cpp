#include "world/camera/CameraActionInfo.h"

#include "engine/Json.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_CameraAction.h"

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
    for (const auto& [name, number] : numbers) *number = static_cast<float>(json[name].Real(*number));
    for (const auto& [name, curve] :
         {std::pair{"Zoom_Curve", &info->Zoom_Curve}, {"Camera_Curve", &info->Camera_Curve}}) {
        Json points = json[name];
        for (int i = 0; i < points.Count(); ++i) curve->Points.emplace_back(points[i][0].Real(), points[i][1].Real());
    }
    return info;
}

// What is done after each part of the time, when the speed changes at these seconds. Without any it stays the same.
static Curve CurveOf(const List<float>& begins, const List<float>& speeds, float seconds) {
    Curve curve;
    float done = 0;
    for (int step = 0; step < std::min(begins.Count(), speeds.Count()); ++step) {
        const float end = begins.Has(step + 1) ? begins[step + 1] : seconds;
        curve.Points.emplace_back(begins[step] / seconds, done);
        done += speeds[step] * (end - begins[step]);
    }
    if (seconds <= 0 || done <= 0) return {};
    curve.Points.emplace_back(1.f, done);
    for (auto& [time, part] : curve.Points) part /= done;
    return curve;
}
static std::shared_ptr<CameraActionInfo> FromTable(const _TextData_CameraAction& row) {
    auto info = std::make_shared<CameraActionInfo>();
    info->iIndex = row.iIndex;
    info->fZoom_Speed = row.fZoom_Speed;
    info->fZoom_Move = row.fZoom_Move;
    info->fCamera_Speed = row.fCamera_Speed;
    info->fCamera_Move = row.fCamera_Move;
    info->fCamera_Height = row.fCamera_Height;
    info->fCamera_Angle = row.fCamera_Angle;
    info->iCamera_LookAt = row.iCamera_LookAt;
    info->fCamera_BlurDelay = row.fCamera_BlurDelay;
    info->fBlur_Amount = row.fBlur_Amount;
    info->fBlur_Radius = row.fBlur_Radius;
    info->fBlur_Focusing = row.fBlur_Focusing;
    info->fAction_RetrunDelay = row.fAction_RetrunDelay;
    info->Zoom_Curve = CurveOf(row.fZoom_DetailTime, row.fZoom_DetailSpeed, row.fZoom_Speed);
    info->Camera_Curve = CurveOf(row.fCamera_DetailTime, row.fCamera_DetailSpeed, row.fCamera_Speed);
    return info;
}

std::shared_ptr<CameraActionInfo> CameraActionInfo::Load(int index) {
    const std::shared_ptr<ContentPack>& pack = DataHolder::Instance().AssetBundle_CameraActionInfo;
    if (!pack) return nullptr; // the content hasn't been loaded
    if (auto info = pack->Load<CameraActionInfo>(fmt::format("CameraActionInfo_{}", index))) return info;
    const auto* row = TextDataHolder::GetTextData_CameraAction().m_dicTextData_CameraAction.Get(index);
    return row ? FromTable(*row) : nullptr;
}
