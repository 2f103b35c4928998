#include "engine/world/Collider.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/world/Physics.h"

COMPONENT(Collider, Component, FIELDS(IsTrigger), ACTIONS())
COMPONENT(CapsuleCollider, Collider, FIELDS(Center, Radius, Height), ACTIONS())
COMPONENT(FlatCollider, Collider, FIELDS(Size), ACTIONS())

bool Collider::Meets(const Ray&, float, RayHit&) const {
    return false;
}
Collider::Box Collider::WorldBox() const {
    return {Object().Position(), Object().Position()};
}

void Collider::Enabled() {
    Physics::Add(this);
}
void Collider::Disabled() {
    Physics::Remove(this);
    inside.clear();
}

std::optional<float> Collider::HeightBelow(const Ray& down, float length) const {
    RayHit hit;
    if (!Meets(down, length, hit)) return std::nullopt;
    return hit.Point.Y;
}

bool Collider::Overlap(const Box& a, const Box& b) {
    return a.Min.X <= b.Max.X && b.Min.X <= a.Max.X && a.Min.Y <= b.Max.Y && b.Min.Y <= a.Max.Y && a.Min.Z <= b.Max.Z &&
           b.Min.Z <= a.Max.Z;
}

namespace {
struct Upright {
    Vector3 Center;
    float Radius, Half; // Half: distance from the centre to the centre of each round end
};
Upright Place(const CapsuleCollider& capsule) {
    const SceneObject& object = capsule.Object();
    Vector3 scale = object.LossyScale();
    float radius = capsule.Radius * std::max(std::fabs(scale.X), std::fabs(scale.Z));
    return {object.ToWorld(capsule.Center), radius, std::max(0.f, capsule.Height * std::fabs(scale.Y) / 2 - radius)};
}
// The distance at which a ray hits a ball. Nothing if it misses the ball or begins inside.
std::optional<float> MeetBall(const Ray& ray, const Vector3& center, float radius) {
    Vector3 to = ray.Origin - center;
    float along = Vector3::Dot(to, ray.Direction), rest = to.SquaredLength() - radius * radius;
    if (rest < 0) return std::nullopt;
    // Calculated from the point of the ray that is nearest to the ball's centre, since that stays exact over long
    // distances.
    float away = (to - ray.Direction * along).SquaredLength();
    if (along > 0 || away > radius * radius) return std::nullopt;
    return -along - std::sqrt(radius * radius - away);
}
} // namespace

bool CapsuleCollider::Meets(const Ray& ray, float length, RayHit& hit) const {
    Upright shape = Place(*this);
    // Most rays miss, so this first tests the ball around the whole shape.
    float around = shape.Half + shape.Radius;
    Vector3 to = shape.Center - ray.Origin;
    float along = Vector3::Dot(to, ray.Direction);
    if (along < -around || along - around > length ||
        to.SquaredLength() - along * along > around * around * 1.001f + 1e-3f)
        return false;

    float nearest = Physics::Unlimited;
    Vector2 from = ray.Origin.XZ() - shape.Center.XZ(), way = ray.Direction.XZ();
    float a = way.X * way.X + way.Y * way.Y;
    if (a > 1e-9f) {
        float closest = -(from.X * way.X + from.Y * way.Y) / a;
        Vector2 nearPoint = from + way * closest;
        float room = shape.Radius * shape.Radius - nearPoint.X * nearPoint.X - nearPoint.Y * nearPoint.Y;
        if (room < 0) return false;
        float at = closest - std::sqrt(room / a);
        if (at >= 0 && std::fabs(ray.At(at).Y - shape.Center.Y) <= shape.Half) nearest = at;
    }
    Vector3 ends[] = {shape.Center + Vector3::Up * shape.Half, shape.Center - Vector3::Up * shape.Half};
    for (const Vector3& end : ends)
        if (std::optional<float> at = MeetBall(ray, end, shape.Radius); at && *at >= 0)
            nearest = std::min(nearest, *at);
    if (nearest > length) return false;
    // The point on the shape's middle line that is nearest. The surface is one radius away from it.
    auto core = [&](const Vector3& point) {
        float y = std::clamp(point.Y, shape.Center.Y - shape.Half, shape.Center.Y + shape.Half);
        return Vector3(shape.Center.X, y, shape.Center.Z);
    };
    // A ray that begins inside the shape doesn't hit it.
    if ((ray.Origin - core(ray.Origin)).SquaredLength() < shape.Radius * shape.Radius) return false;
    hit.Distance = nearest;
    hit.Point = ray.At(nearest);
    hit.Normal = (hit.Point - core(hit.Point)).Normalized();
    return true;
}

Collider::Box CapsuleCollider::WorldBox() const {
    Upright shape = Place(*this);
    Vector3 reach(shape.Radius, shape.Half + shape.Radius, shape.Radius);
    return {shape.Center - reach, shape.Center + reach};
}

Collider::Box FlatCollider::WorldBox() const {
    const Vector3 center = Object().Position(), scale = Object().LossyScale();
    const Vector3 reach(std::fabs(Size.X * scale.X) / 2, Physics::Unlimited, std::fabs(Size.Y * scale.Z) / 2);
    return {center - reach, center + reach};
}
