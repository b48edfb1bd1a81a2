#include "base/Vector.h"

#include <gtest/gtest.h>

#include "base/Error.h"

static void ExpectNear(const Vector3& a, const Vector3& b, float error = 1e-4f) {
    EXPECT_LT(Distance(a, b), error) << a.x << " " << a.y << " " << a.z << " / " << b.x << " " << b.y << " " << b.z;
}

TEST(Vector, EqualityNormalisingAndSteps) {
    EXPECT_TRUE((Vector3{1, 2, 3} == Vector3{1, 2, 3.000005f}));
    EXPECT_FALSE((Vector3{1, 2, 3} == Vector3{1, 2, 3.00005f}));
    EXPECT_EQ((Vector3{0.00001f, 0, 0}.Normalized().x), 0);
    EXPECT_EQ((Vector2{0, 0.001f}.Normalized()), Vector2::Up);
    EXPECT_EQ(MoveToward(Vector2{0, 0}, Vector2{3, 4}, 2.5f), (Vector2{1.5f, 2}));
    EXPECT_EQ(MoveToward(Vector3{0, 0, 0}, Vector3{3, 4, 0}, 9), (Vector3{3, 4, 0}));
    ExpectNear(Slerp(Vector3{2, 0, 0}, Vector3{0, 0, 4}, 0.5f), Vector3{1, 0, 1}.Normalized() * 3);
    ExpectNear(Slerp(Vector3::Up, Vector3::Down, 1), Vector3::Down);
    ExpectNear(RotateToward({2, 0, 0}, {0, 5, 0}, 90, 1), {0, 3, 0});
    EXPECT_NEAR(Angle(Vector3::Up, Vector3::Right), 90, 1e-4f);
    EXPECT_NEAR(SignedAngle(Vector3::Forward, Vector3::Right, Vector3::Up), 90, 1e-4f);
}

TEST(Vector, TurnsAreLeftHandedAndAppliedZThenXThenY) {
    ExpectNear(Quaternion::Euler(0, 90, 0) * Vector3::Forward, Vector3::Right);
    ExpectNear(Quaternion::Euler(90, 0, 0) * Vector3::Forward, Vector3::Down);
    ExpectNear(Quaternion::Euler(0, 0, 90) * Vector3::Right, Vector3::Up);
    ExpectNear(Quaternion::Euler(90, 90, 90) * Vector3::Right, Vector3::Right);  // up, forward, right

    for (Vector3 degrees : {Vector3{10, 20, 30}, {350, 200, 100}, {89.5f, 300, 5}, {0, 0, 0}})
        ExpectNear(Quaternion::Euler(degrees).EulerDegrees(), degrees, 0.02f);
    for (Vector3 degrees : {Vector3{90, 30, 0}, {270, 30, 50}, {120, 10, 10}})
        EXPECT_NEAR(Angle(Quaternion::Euler(Quaternion::Euler(degrees).EulerDegrees()), Quaternion::Euler(degrees)), 0,
                    0.05f);
}

TEST(Vector, LooksBlendsAndTurnsToward) {
    EXPECT_EQ(Quaternion::Look(Vector3::Zero), Quaternion::Identity);
    for (Vector3 direction :
         {Vector3{1, 2, 3}, {-1, 0.2f, -3}, {-5, 0, 0.1f}, {0, 1, 0}, {0, -1, 0}, {0, 0, -1}, {3, -4, 0}})
        ExpectNear(Quaternion::Look(direction) * Vector3::Forward, direction.Normalized());
    ExpectNear(Quaternion::Look({0, 0, -1}) * Vector3::Up, Vector3::Up);
    ExpectNear(Quaternion::FromTo({1, 2, 3}, {-1, -2, -3}) * Vector3{1, 2, 3}, {-1, -2, -3});

    Quaternion from = Quaternion::Euler(0, 350, 0), to = Quaternion::Euler(0, 30, 0);
    EXPECT_NEAR(Slerp(from, to, 0.25f).EulerDegrees().y, 0, 0.01f);
    EXPECT_NEAR(RotateToward(from, to, 15).EulerDegrees().y, 5, 0.01f);
    EXPECT_EQ(RotateToward(from, to, 50), to);
    EXPECT_NEAR(Angle(from, to), 40, 0.01f);
}

TEST(Vector, MatricesPlaceProjectAndInvert) {
    Matrix4 place = Matrix4::Placement({1, 2, 3}, Quaternion::Euler(0, 90, 0), {2, 2, 2});
    ExpectNear(place.Point({0, 0, 1}), {3, 2, 3});
    ExpectNear(place.Direction({0, 0, 1}), {2, 0, 0});
    ExpectNear(place.Inverse().Point({3, 2, 3}), {0, 0, 1});
    ExpectNear((place * place.Inverse()).Point({4, 5, 6}), {4, 5, 6});

    Matrix4 view = Matrix4::Perspective(90, 2, 1, 100);
    ExpectNear(view.Point({2, 1, 1}), {1, 1, -1});
    ExpectNear(view.Point({0, 0, 100}), {0, 0, 1});
    ExpectNear(Matrix4::Orthographic(-2, 2, -1, 1, 0, 10).Point({2, -1, 10}), {1, -1, 1});
}

TEST(Vector, ColoursReadAndWriteTheirText) {
    EXPECT_EQ(Color::Parse("#FF8000"), (Color32(255, 128, 0)));
    EXPECT_EQ(Color::Parse("ff800080").Hex(), "#FF800080");
    EXPECT_EQ((Color{1.5f, -1, 0.5f, 1}.Hex()), "#FF0080");
    for (const char* text : {"", "#FFF", "#GG0000", "#FF00000"}) EXPECT_THROW(Color::Parse(text), Error) << text;

    for (Color color : {Color::Red, Color{0.2f, 0.7f, 0.4f}, Color{0.9f, 0.1f, 0.8f}, Color::Gray, Color::Black}) {
        float hue, saturation, value;
        color.ToHsv(hue, saturation, value);
        EXPECT_EQ(Color::Hsv(hue, saturation, value), color);
    }
}

TEST(Vector, RaysHitBoxesAndPlanes) {
    Bounds box{{0, 0, 5}, {1, 1, 1}};
    float distance = -1;
    EXPECT_TRUE(box.Hit({{0, 0, 0}, Vector3::Forward}, distance));
    EXPECT_EQ(distance, 4);
    EXPECT_FALSE(box.Hit({{0, 0, 0}, Vector3::Back}, distance));
    EXPECT_FALSE(box.Hit({{2, 0, 0}, Vector3::Forward}, distance));
    EXPECT_TRUE(box.Hit({{0, 0, 5}, Vector3::Up}, distance));
    EXPECT_EQ(distance, 0);
    box.Include(Vector3{3, 0, 5});
    EXPECT_EQ(box.Size(), (Vector3{4, 2, 2}));

    Plane ground = Plane::Through({0, 1, 0}, {0, 2, 0});
    EXPECT_TRUE(ground.Hit({{0, 5, 0}, Vector3::Down}, distance));
    EXPECT_EQ(distance, 4);
    EXPECT_FALSE(ground.Hit({{0, 5, 0}, Vector3::Up}, distance));
    EXPECT_EQ(distance, -4);
    EXPECT_FALSE(ground.Hit({{0, 5, 0}, Vector3::Right}, distance));
    EXPECT_EQ(distance, 0);

    EXPECT_TRUE((Rect{0, 0, 2, 2}.Contains({0, 1})));
    EXPECT_FALSE((Rect{0, 0, 2, 2}.Contains({2, 1})));
}
