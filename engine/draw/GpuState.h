#pragma once
// What the files that talk to OpenGL ES share. Only Gpu*.cpp include it.
#include <GLES3/gl3.h>

#include <array>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/draw/DrawValues.h"
#include "engine/draw/Gpu.h"
#include "engine/draw/Graphics.h"

namespace engine {

// Every name that a program reads, in the order of the table in Gpu.cpp.
enum class Uniform {
    ViewProjection,
    ToShadow,
    Uv,
    Time,
    Texture,
    ShadowMap,
    SchemeR,
    SchemeG,
    SchemeB,
    Rim,
    RimMore,
    Shown,
    Eye,
    Forward,
    SunDirection,
    Sun,
    Sky,
    Earth,
    Fog,
    Range,
    Data,
    Vertices,
    First,
    ToClip,
    Letters,
    Cut,
    Vignette,
    Bloom,
    Smooth,
    Plain,
    Corners,
    Reach,
    Picture0,  // and its followers
    Count = Picture0 + 7
};

struct Program {
    GLuint id = 0;
    GLint places[int(Uniform::Count)] = {};

    GLint At(Uniform name) const { return places[int(name)]; }
    void Set(Uniform name, float v) const { glUniform1f(At(name), v); }
    void Set(Uniform name, int v) const { glUniform1i(At(name), v); }
    void Set(Uniform name, const Vector3& v) const { glUniform3f(At(name), v.x, v.y, v.z); }
    void Set(Uniform name, const Vector4& v) const { glUniform4f(At(name), v.x, v.y, v.z, v.w); }
    void Set(Uniform name, const Matrix4& m) const { glUniformMatrix4fv(At(name), 1, GL_FALSE, m.m); }
};

// What is drawn into: with several samples for each pixel, brought together when somebody reads the picture. The
// window has no picture of its own: the card shows what was drawn.
struct GpuTarget {
    int width = 0, height = 0;
    GLuint frame = 0, color = 0, depth = 0;  // with samples
    GLuint flatFrame = 0, picture = 0;       // one for each pixel
    bool fresh = true;                       // nothing was drawn into it yet, not even a background
    bool changed = false;                    // the picture is older than what was drawn
    bool HasPicture() const { return picture != 0; }
};

constexpr int ShadowUnit = 1, DataUnit = 2, VerticesUnit = 3, LettersUnit = 8;

// Things that `Shader` names, drawn from meshes of their own.
enum ScenePrograms { TexturedProgram, PictureProgram, GroundProgram, WaterProgram, GhostProgram, SceneProgramCount };

struct GpuState {
    bool on = false;
    Program scene[SceneProgramCount], models, dyingModels, modelShadows, interface, copy, shrink;
    GLuint instances = 0, nothing = 0;
    GLuint textureFrame = 0;
    GLuint shadowFrame = 0, shadowMap = 0;
    int shadowSize = 0;
    Matrix4 toShadow;
    float shadowTexel = 0;  // its size in the world
    bool hasShadows = false;
    GLuint letters = 0;
    int letterLayers = 0;
    int samples = 4;
    Quality quality;
    float coarseness = 1;  // above 1: coarser models than eyes would like, since there are too many triangles
};
extern GpuState gl;
extern Graphics::Counts counts;

Vector3 ToLinear(const Color& color);
void SetLight(const Program& program, const DrawView& view);

// The models of a view: one list of small pieces for all, so that a few calls draw everything.
class GpuModels {
public:
    static void Stop();
    static void Forget(Mesh& mesh);

    void Begin();
    void Add(const DrawItem& item, const DrawValues& values, float pixel);  // its size in the world
    void AddShadow(const DrawItem& item, const DrawValues& values, float texel);
    void Send();  // to the card, after the last one
    void Draw(const DrawView& view) const;
    void DrawShadows() const;

private:
    enum Kind { Living, Dying, Shadow, KindCount };
    struct Pieces {
        std::vector<uint32_t> words;  // two for each
        int first = 0, triangles = 0;
    };
    static void Store(const Mesh& mesh);
    void AddPieces(const Mesh& mesh, int part, Kind kind, uint32_t record, bool mirrored);
    uint32_t Record(const DrawItem& item, Ptr<const DrawValues> values);
    void DrawKind(Kind kind, const Program& program) const;

    std::vector<uint32_t> data_;                        // in groups of four
    std::vector<std::array<Pieces, KindCount>> pages_;  // by where the corners lie
    std::unordered_map<uint64_t, uint32_t> looks_;
    Ptr<const DrawItem> last_ = nullptr;
    uint32_t lastRecord_ = 0;
};

}  // namespace engine
