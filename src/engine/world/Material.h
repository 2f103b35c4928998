// How a surface looks: a shader by name with its properties. Nothing here is drawn by itself; whoever draws reads it.
#pragma once

#include "engine/Math.h"

class Material {
public:
    static std::shared_ptr<Material> Create(std::string name, std::string shader = {});
    // Named as the original and "(Clone)".
    static std::shared_ptr<Material> Copy(const Material& original);
    ~Material();
    Material& operator=(const Material&) = delete;

    std::string Name, Shader;
    int RenderQueue = 2000; // the game's order of drawing, which is only kept: the field has its own

    // Whether it knows a property of any kind. Setting one makes it known.
    bool Has(std::string_view property) const;
    float GetFloat(std::string_view property) const; // 0 when unknown
    void SetFloat(std::string_view property, float value);
    Color GetColor(std::string_view property) const; // white when unknown
    void SetColor(std::string_view property, const Color& value);
    void SetTexture(std::string_view property, std::string name);

    // How many there are now.
    static int CountAlive();

private:
    struct Property {
        std::string Name;
        float Number = 0;
        Color Tint;
        std::string Texture;
    };
    Material();
    Material(const Material&);
    const Property* Find(std::string_view property) const;
    Property& Get(std::string_view property);

    std::vector<Property> properties;
};
