#include "engine/draw/Model.h"

#include <gtest/gtest.h>

#include "engine/content/Content.h"

using namespace engine;

TEST(Model, PartsStandWhereTheyTurn) {
    Ref<Model> model = Model::Read(
        "box wall 2 1/3 2 bevel 0\npart arm at 0 2 0\n box red 1 1 1 at 0 0 1\n part hand at 0 0 2\n  ball skin 0.2\n "
        "end\nend",
        "m", 2);
    ASSERT_EQ(model->parts.Count(), 3);
    EXPECT_EQ(model->levels, 2);
    EXPECT_EQ(model->parts[0].mesh->GetBounds().Max(), (Vector3{1, 3, 1}));
    EXPECT_EQ(model->parts[1].position, (Vector3{0, 2, 0}));
    EXPECT_EQ(model->parts[2].parent, 1);
    EXPECT_NEAR(model->bounds.Max().z, 2.1f, 0.01f);
}

// A mirrored shape must not show its inside.
TEST(Model, FacesLookOutward) {
    Ref<Model> model = Model::Read("mirror xz\n box wall 1 1 1 at 2 0 2\nend\nround red 1 1\nroof tile 2 1 2", "m");
    const Mesh& mesh = *model->parts[0].mesh;
    for (size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
        const Vertex &a = mesh.vertices[mesh.indices[i]], &b = mesh.vertices[mesh.indices[i + 1]],
                     &c = mesh.vertices[mesh.indices[i + 2]];
        ASSERT_GT(Dot(Cross(b.position - a.position, c.position - a.position), a.normal), 0);
    }
    float distance = 0;
    ASSERT_TRUE(mesh.Hit({{-2, 5, -2}, Vector3::Down}, distance));
    EXPECT_NEAR(distance, 4, 0.001f);
}

TEST(Model, MistakesAreToldWithTheirLine) {
    const struct {
        const char *text, *error;
    } cases[] = {
        {"box wall 1 1 1\nbox wal 1 1 1", "m:2: unknown colour \"wal\""},
        {"boxx wall 1", "m:1: unknown shape \"boxx\""},
        {"// nothing\nbox wall 1 1", "m:2: \"box\" wants 3 numbers after the colour, not 2"},
        {"box wall 1 1 1 att 2", "m:1: unknown word \"att\""},
        {"box wall 1 1 1 at 2 x 1", "m:1: \"x\" should be a number from -1000 to 1000"},
        {"repeat 3\nbox wall 1 1 1", "m:1: the block \"repeat\" has no \"end\""},
        {"end", "m:1: \"end\" without a block"},
        {"define a\na\nend\na", "m:2: shapes call each other without end"},
        {"box wall 1 1 1 at 1", "m:1: \"at\" wants three numbers"},
        {"use ../secrets", "m:1: \"use\" wants the name of a model file"},
    };
    for (auto& each : cases) {
        try {
            Model::Read(each.text, "m");
            ADD_FAILURE() << each.text;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), each.error);
        }
    }
}

// What nobody has built yet is seen, and the game goes on.
TEST(Model, AMissingOneIsABoxAndAWarning) {
    Log::Capture log;
    EXPECT_GT(Model::Get("not-built-yet_2")->bounds.Size().y, 1);
    EXPECT_TRUE(log.Has("not-built-yet"));
}

TEST(Model, EverythingInContentCanBeRead) {
    for (const std::string& file : Content::Files("models", ".model")) {
        std::string name = file.substr(7, file.size() - 13);
        if (name == "palette" || name == "kit") continue;
        for (int level = 1, last = 1; level <= last; level++)
            EXPECT_NO_THROW(last = Model::Get(name, level)->levels) << file;
    }
}
