// The ground: a flat rectangle or one with a grid of heights. It lies on x and z from its object's place on; turning
// and scaling the object don't change it.
#pragma once

#include "engine/world/Collider.h"

class Terrain : public Collider {
public:
    Vector2 Size{768, 768}; // in world units along x and z

    // Points in equal steps over the whole size, row by row from the smallest z, x fastest; at least 2 x 2 of them.
    // Without any the ground is flat.
    void SetHeights(int columns, int rows, std::vector<float> heights);
    int Columns() const { return columns; }
    int Rows() const { return rows; }
    // Reads "heights 3 2" and then the numbers, rows from the smallest z. False, with a log line, when it is none.
    bool Read(std::string_view text);

    // Height of the ground in the world; none beside the terrain.
    std::optional<float> HeightAt(float worldX, float worldZ) const;
    Vector3 NormalAt(float worldX, float worldZ) const;

    bool Meets(const Ray& ray, float length, RayHit& hit) const override;
    Box WorldBox() const override;

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    std::optional<float> HeightBelow(const Ray& down, float length) const override;
    bool NoticesTriggers() const override { return false; }
    float HeightInside(float x, float z) const;

    int columns = 0, rows = 0;
    std::vector<float> heights;
    float lowest = 0, highest = 0;
};
