namespace Assets.S.play.stage;

/// <summary>Where an entity stands as the camera and the battlefield count it.</summary>
public static class EntityPlaces
{
    static StageBhv stage => PlayBhv.StageBhv;

    extension(Entity entity)
    {
        /// <summary>x in the camera's coordinates.</summary>
        public float localX => stage.DirCamera.toLocal(entity.x);

        /// <summary>x from the left end of the battlefield.</summary>
        public float battlefieldX => stage.BF.toBattlefield(entity.x);

        public void setLocalX(float x) => entity.x = stage.DirCamera.toStage(x);

        public void setBattlefieldX(float x) => entity.x = stage.BF.toStage(x);
    }
}
