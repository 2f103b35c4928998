// Draws vector art: build a path, then fill it or draw its outline. That also ends the path, unless Keep was called
// before. Art is drawn behind the frames, whose work comes first: whoever fills a path may have to do some of that.
#pragma once

#include "engine/Math.h"

typedef struct _cairo cairo_t;
typedef struct _cairo_pattern cairo_pattern_t;

constexpr Color Hex(uint32_t rgb, float alpha = 1) {
    return {static_cast<float>(rgb >> 16 & 255) / 255.f, static_cast<float>(rgb >> 8 & 255) / 255.f,
            static_cast<float>(rgb & 255) / 255.f, alpha};
}
uint32_t RgbOf(const Color& color);                   // the number from which Hex makes the colour, without its opacity
Color Lighter(const Color& color, float by);          // by: 0 leaves it as it is, 1 gives white
Color Darker(const Color& color, float by);           // the same towards black
Color Mixed(const Color& a, const Color& b, float t); // like Color::Lerp, but also goes on beyond both colours

class ArtPen {
public:
    explicit ArtPen(cairo_t* target) : cr(target) {}

    // --- The path. y points down.
    ArtPen& Move(float x, float y); // begins a new part of it
    ArtPen& Line(float x, float y);
    ArtPen& Curve(float x1, float y1, float x2, float y2, float x, float y); // bends towards the first two points
    ArtPen& Close();
    // x, y is the middle of all round shapes, and `across` and `down` are half of the width and the height.
    ArtPen& Circle(float x, float y, float radius);
    ArtPen& Ellipse(float x, float y, float across, float down);
    // Angles are in degrees, clockwise from the right.
    ArtPen& Arc(float x, float y, float radius, float from, float to);
    ArtPen& Pie(float x, float y, float radius, float from, float to);
    ArtPen& Box(float x, float y, float width, float height, float radius = 0); // radius: of its round corners
    // Points as pairs of x and y. Poly also connects the last one with the first.
    ArtPen& Poly(std::initializer_list<float> points);
    ArtPen& Open(std::initializer_list<float> points);
    ArtPen& Star(float x, float y, float outer, float inner, int rays, float turn = -90); // turn: where a ray points

    // --- Drawing
    ArtPen& Keep(); // the next fill or outline doesn't end the path
    void Fill(const Color& color);
    // Fill the path with a gradient that reaches from one of its sides to the other.
    void FillDown(const Color& top, const Color& bottom);
    void FillDown(const Color& top, const Color& middle, const Color& bottom);
    void FillAcross(const Color& left, const Color& right);
    void FillSlant(const Color& upperLeft, const Color& lowerRight);
    // Fills the path with a gradient from a bright spot to the rim. The spot's place is given in parts of the path's
    // size.
    void FillRound(const Color& inner, const Color& outer, float atX = 0.5f, float atY = 0.5f);
    // Covers everything with a pattern, and frees that. Like a fill, it ends the path.
    void FillAll(cairo_pattern_t* pattern);
    void Stroke(const Color& color, float width);
    // Limits all drawing to the path until Restore is called.
    void Clip();

    // A soft dot that fades to nothing. It has a path of its own, and ends the present one, even after Keep.
    void Glow(float x, float y, float radius, const Color& color);
    void SoftShadow(float x, float y, float across, float down, float darkness); // darkness: 0 to 1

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
