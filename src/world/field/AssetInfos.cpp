#include "world/field/AssetInfos.h"

#include "engine/Json.h"

namespace {
// Reads the members that a description names; the others keep their usual values.
class Reader {
public:
    explicit Reader(std::string_view text) : json(Json::Parse(text)) {}

    Reader& Take(const char* name, int& value) {
        value = json[name].Int(value);
        return *this;
    }
    Reader& Take(const char* name, bool& value) {
        value = json[name].Bool(value);
        return *this;
    }
    Reader& Take(const char* name, float& value) {
        value = static_cast<float>(json[name].Real(value));
        return *this;
    }
    Reader& Take(const char* name, std::string& value) {
        value = json[name].Text(value);
        return *this;
    }
    Reader& Take(const char* name, Vector2& value) {
        value = {Part(name, 0, value.X), Part(name, 1, value.Y)};
        return *this;
    }
    Reader& Take(const char* name, Vector3& value) {
        value = {Part(name, 0, value.X), Part(name, 1, value.Y), Part(name, 2, value.Z)};
        return *this;
    }
    Reader& Take(const char* name, List<float>& values) {
        for (int i = 0; i < values.Count(); ++i) values[i] = Part(name, i, values[i]);
        return *this;
    }

private:
    float Part(const char* name, int place, float otherwise) const {
        return static_cast<float>(json[name][place].Real(otherwise));
    }
    Json json;
};
} // namespace

std::shared_ptr<PCInfo> PCInfo::FromPack(const PackEntry& entry) {
    auto info = std::make_shared<PCInfo>();
    Reader(entry.Bytes)
        .Take("Index", info->Index)
        .Take("topPos", info->topPos)
        .Take("centerPos", info->centerPos)
        .Take("botPos", info->botPos)
        .Take("Attack_Timing", info->Attack_Timing)
        .Take("move_Timing", info->move_Timing)
        .Take("Walking_Timing", info->Walking_Timing)
        .Take("IsIdleing", info->IsIdleing)
        .Take("IdleingTime", info->IdleingTime)
        .Take("offSet", info->offSet)
        .Take("size", info->size)
        .Take("Collider_offSet_fly", info->Collider_offSet_fly)
        .Take("Collider_size_fly", info->Collider_size_fly)
        .Take("offSet_BodyX", info->offSet_BodyX)
        .Take("offSet_BodyY", info->offSet_BodyY)
        .Take("TileSize", info->TileSize)
        .Take("BodySize", info->BodySize)
        .Take("UpScale", info->UpScale);
    return info;
}

std::shared_ptr<NPCInfo> NPCInfo::FromPack(const PackEntry& entry) {
    auto info = std::make_shared<NPCInfo>();
    Reader(entry.Bytes)
        .Take("Index", info->Index)
        .Take("topPos", info->topPos)
        .Take("centerPos", info->centerPos)
        .Take("botPos", info->botPos)
        .Take("dieEffectSize", info->dieEffectSize)
        .Take("respawnEffectSize", info->respawnEffectSize)
        .Take("dieEffectName", info->dieEffectName)
        .Take("respawnEffectName", info->respawnEffectName)
        .Take("Attack_Timing", info->Attack_Timing)
        .Take("Move_Timing", info->Move_Timing)
        .Take("Walking_Timing", info->Walking_Timing)
        .Take("IsIdleing", info->IsIdleing)
        .Take("IdleingTime", info->IdleingTime)
        .Take("_MoveAniSpeed", info->_MoveAniSpeed)
        .Take("offSet", info->offSet)
        .Take("size", info->size)
        .Take("center", info->center)
        .Take("radius", info->radius)
        .Take("height", info->height)
        .Take("offSet_BodyX", info->offSet_BodyX)
        .Take("offSet_BodyY", info->offSet_BodyY)
        .Take("TileSize", info->TileSize)
        .Take("BodySize", info->BodySize)
        .Take("bOutLine", info->bOutLine);
    return info;
}

std::shared_ptr<PetInfo> PetInfo::FromPack(const PackEntry& entry) {
    auto info = std::make_shared<PetInfo>();
    Reader(entry.Bytes)
        .Take("Index", info->Index)
        .Take("move_Timing", info->move_Timing)
        .Take("Walking_Timing", info->Walking_Timing)
        .Take("IsFlying", info->IsFlying)
        .Take("IsIdleing", info->IsIdleing)
        .Take("IdleingTime", info->IdleingTime)
        .Take("centerPos", info->centerPos);
    return info;
}
