// Draws vector art: build a path, then fill or stroke it, which also ends it (Keep keeps it for one more).
#pragma once

#include "engine/Math.h"

typedef struct _cairo cairo_t;

constexpr Color Hex(uint32_t rgb, float alpha = 1) {
    return {static_cast<float>(rgb >> 16 & 255) / 255.f, static_cast<float>(rgb >> 8 & 255) / 255.f,
            static_cast<float>(rgb & 255) / 255.f, alpha};
}
Color Lighter(const Color& color, float by);
Color Darker(const Color& color, float by);
Color Mixed(const Color& a, const Color& b, float t);

class ArtPen {
public:
    explicit ArtPen(cairo_t* target) : cr(target) {}

    ArtPen& Move(float x, float y);
    ArtPen& Line(float x, float y);
    ArtPen& Curve(float x1, float y1, float x2, float y2, float x, float y);
    ArtPen& Close();
    ArtPen& Circle(float x, float y, float radius);
    ArtPen& Ellipse(float x, float y, float across, float down);
    // Angles in degrees, clockwise from the right.
    ArtPen& Arc(float x, float y, float radius, float from, float to);
    ArtPen& Pie(float x, float y, float radius, float from, float to);
    ArtPen& Box(float x, float y, float width, float height, float radius = 0);
    // Pairs of x and y, closed.
    ArtPen& Poly(std::initializer_list<float> points);
    ArtPen& Open(std::initializer_list<float> points);
    ArtPen& Star(float x, float y, float outer, float inner, int rays, float turn = -90);

    ArtPen& Keep();
    void Fill(const Color& color);
    // Gradients over the extent of the path.
    void FillDown(const Color& top, const Color& bottom);
    void FillDown(const Color& top, const Color& middle, const Color& bottom);
    void FillAcross(const Color& left, const Color& right);
    void FillSlant(const Color& upperLeft, const Color& lowerRight);
    // From a bright spot, given in parts of the extent, to the rim.
    void FillRound(const Color& inner, const Color& outer, float atX = 0.5f, float atY = 0.5f);
    void Stroke(const Color& color, float width);
    // The path becomes the clip until Restore.
    void Clip();

    // A soft dot that fades to nothing.
    void Glow(float x, float y, float radius, const Color& color);
    void SoftShadow(float x, float y, float across, float down, float darkness);

    void Save();
    void Restore();
    void Translate(float x, float y);
    void Scale(float x, float y);
    void Rotate(float degrees);

    cairo_t* Target() const { return cr; }

private:
    void Finish();
    cairo_t* cr;
    bool keep = false;
};
